/*
 * Gathers the customer's current order from the feature's contexts and turns it into translated
 * labels for method, place and time. The hook only reads that state; a change goes through
 * `onPress`, which opens the sheet where the details are edited.
 */
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage, useTranslation } from '../contexts/AddressFeatureContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import { joinPresent } from '../core/addressText'
import { getFormattedStoreName, getOrderHumanReadableDateTime } from '../formatting/orderTexts'

/**
 * The running order in one line, for a host that draws no summary of its own.
 * @public
 */
export function useServiceMethodSelector() {
  const { t } = useTranslation('timed-order')
  const { locale } = useLanguage()
  const { serviceMethod, selectedDeliveryAddress, selectedStore, selectedOrderTime } = useCustomer()
  const { open } = useModalSheet()

  // Anything but 'Pickup' gives 'delivery'. The value doubles as the translation key for
  // `serviceLabel`.
  const serviceType = serviceMethod === 'Pickup' ? 'pickup' : 'delivery'
  // Stays undefined until an address is chosen.
  const lines = selectedDeliveryAddress?.displayAddress

  return {
    serviceType,
    serviceLabel: t(serviceType),
    locationLabel:
      serviceMethod === 'Delivery'
        ? joinPresent(' ', lines?.title, lines?.subtitle).trim()
        : getFormattedStoreName(t, selectedStore?.media?.name),
    scheduleLabel: getOrderHumanReadableDateTime(selectedOrderTime, locale, t),
    onPress: () => open('ChangeOrderDetails'),
  } as const
}
