/*
 * The delivery half of the change sheet: address row, time row and confirm button. It reads the
 * held address and store, and `useHeldOrderTime` turns them into what the rows and the button
 * show. Only `commit`, run by the button after the restart, passes them on to the order.
 */
import { ListItem } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import { useSetDeliveryAddress } from '../delivery-search/scenes/useSetDeliveryAddress'
import { ChangeOrderTimeComponent } from './ChangeOrderTimeComponent'
import { ConfirmChangeButton } from './ConfirmChangeButton'
import { useEditControl } from './useEditControl'
import { useHeldOrderTime } from './useHeldOrderTime'

export function DeliveryChangeOrderDetailsContainer() {
  const { t } = useTranslation('change-order-details')
  const { selectedStore: store, selectedDeliveryAddress: address } = useChangeOrderDetailsComponent()
  // The flag tells the hook whether a place has been chosen, which for delivery is the address and
  // not the store.
  const { statusLine, timeRow, confirmation } = useHeldOrderTime('Delivery', !!address)
  const { processUpdatingDeliveryAddress } = useSetDeliveryAddress()
  const edit = useEditControl(useNavigation().navigateToDelivery)

  function commit(start: () => void) {
    // The store can arrive later than the address. If either is absent, nothing is written and
    // `start` is not called.
    if (!store || !address) return
    processUpdatingDeliveryAddress(
      {
        ...address,
        methodAddressSelected: 'ChangeOrderDetails',
        deliveryStoreNo: store.storeNo,
        deliveryAddressStatus: 'HasRequiredAttributes',
      },
      store,
      start,
    )
  }

  // The status line belongs to a chosen address, so it is left out of the prompt. It is spread
  // last, so its fields win over the label and text.
  const texts = address
    ? { label: address.displayAddress.title, text: address.displayAddress.subtitle, ...statusLine }
    : {
        label: t('Select Delivery Address', { defaultValue: 'Select Delivery Address' }),
        text: t('Please select a delivery address', { defaultValue: 'Please select a delivery address' }),
      }

  return (
    <>
      <ListItem
        {...texts}
        {...edit}
        trackingId="delivery-change-address"
        testID="change-delivery-address"
        media="location-on"
        hasDivider
      />
      <ChangeOrderTimeComponent {...timeRow} />
      <ConfirmChangeButton {...confirmation} trackingId="delivery-confirm" commit={commit} />
    </>
  )
}
