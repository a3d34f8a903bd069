/*
 * Adds the confirm button and its action to the state of the additional details step. Confirming
 * merges the reported fields into the selected address, adds that address to the order and closes
 * the sheet if one is open.
 */
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useLanguage, useTranslation } from '../contexts/AddressFeatureContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import { processUpdatedAddressAttributes } from './addressEdits'
import { useDeliveryAddressAdditionalDetails } from './useDeliveryAddressAdditionalDetails'

export function useDeliveryAddressAdditionalDetailsScene() {
  const details = useDeliveryAddressAdditionalDetails()
  const { t } = useTranslation('delivery')
  const { language } = useLanguage()
  const { selectedStore } = useCustomer()
  const { addCustomerAddressToOrder } = useSourceDispatch()
  const sheet = useModalSheet()

  // Stricter than the button: a step that does not apply leaves the button enabled, yet without a
  // valid report nothing is added.
  function confirm() {
    const { selectedDeliveryAddress: address, addressFieldsUpdate: update } = details
    if (!address || !update?.allValid) return

    // The merged address is spread first, so the store, status and method set below replace any
    // values it already had.
    addCustomerAddressToOrder({
      ...processUpdatedAddressAttributes(address, update, 'List', language),
      deliveryStoreNo: selectedStore?.storeNo,
      deliveryAddressStatus: 'HasRequiredAttributes',
      methodAddressSelected: 'AutoCompleteAddressSearch',
    })
    if (sheet.isOpen) sheet.close()
  }

  return {
    ...details,
    confirm,
    confirmButtonDisabled: !details.isValid,
    confirmButtonLabel: t('confirm', 'Confirm'),
  }
}
