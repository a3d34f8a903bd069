/**
 * Names the scenes of a modal sheet and the host of a portal.
 */
export type ModalSheetScene =
  | 'AdditionalDetails'
  | 'ChangeOrderDetails'
  | 'ConfirmOrderDetails'
  | 'Delivery'
  | 'PickupStoreSearchFeature'
  | 'ServiceMethodSelection'
  | 'TimedOrder'

/** @public */
export const ADDRESS_PROVIDER_PORTAL_HOSTNAME = 'address-provider'
