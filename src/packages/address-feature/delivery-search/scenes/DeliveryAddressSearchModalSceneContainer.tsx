import { useModalSheet } from '../../contexts/ModalSheetContext'
import { DeliveryAddressSearchContainer } from './DeliveryAddressSearchContainer'

/** The delivery search as a scene of the sheet. */
export function DeliveryAddressSearchModalSceneContainer() {
  const { safeAreaLayout } = useModalSheet()
  return <DeliveryAddressSearchContainer safeAreaDimensions={safeAreaLayout} isModalSheetMode />
}
