/*
 * Draws the panel for the current error, or nothing when there is no error or it belongs to
 * another place. Texts, icon settings and buttons arrive ready made from the container hook.
 */
import { DeliveryAddressErrorView } from './DeliveryAddressErrorView'
import {
  type ErrorsContainerProps,
  useDeliveryAddressSearchErrorsContainer,
} from './useDeliveryAddressSearchErrorsContainer'

export function DeliveryAddressErrorPanel(props: ErrorsContainerProps) {
  const { errorToDisplay: panel } = useDeliveryAddressSearchErrorsContainer(props)
  if (!panel) return null

  return (
    <DeliveryAddressErrorView
      viewMode={props.viewMode}
      title={panel.title}
      message={panel.message}
      leftButton={panel.leftButton}
      rightButton={panel.rightButton}
      mediaDisplayErrorIconSettings={panel.mediaDisplayErrorProps}
    />
  )
}
