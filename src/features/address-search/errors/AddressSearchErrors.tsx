/*
 * Turns an error code into a visible card: `errorCardFor` picks the texts, icon and button type,
 * and AddressSearchErrorItem draws them. Without a code nothing appears, not even the spinner for
 * `isLoading`.
 */
import { useTranslation } from 'react-i18next'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { AddressSearchErrorItem } from './AddressSearchErrorItem'
import { ERROR_USER_ADDRESS_MANUAL_CORRECTION_FAILED, errorCardFor } from './errorCards'

type Props = {
  testID: string
  errorCode?: string
  isLoading?: boolean
  serviceMethod: ServiceMethod
  onRetry?: () => void
  onClose?: () => void
}

export function AddressSearchErrors({
  testID,
  errorCode,
  isLoading,
  serviceMethod,
  onRetry,
  onClose,
}: Props) {
  const { t } = useTranslation('delivery-address')
  if (!errorCode) return null

  const { button, ...card } = errorCardFor(errorCode, serviceMethod, t)
  // A failed correction keeps the bare test id, while any other code turns "errors" into
  // "errors.search-error".
  const isFailedCorrection =
    errorCode.toLowerCase() === ERROR_USER_ADDRESS_MANUAL_CORRECTION_FAILED.toLowerCase()

  return (
    <AddressSearchErrorItem
      {...card}
      testID={isFailedCorrection ? testID : `${testID}.search-error`}
      buttons={button ? [{ type: button, onPress: onRetry }] : []}
      isLoading={isLoading}
      onClose={onClose}
    />
  )
}
