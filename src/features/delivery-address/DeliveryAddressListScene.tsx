/*
 * Lists the customer's delivery addresses and starts a delivery order from the one that is tapped.
 * A line that carries an address stores it and opens the order time, while a line without one
 * leads to a form. Delivery is chosen on arrival and again on each tap.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { AddressList } from '#/components/address-list/AddressList'
import { Screen } from '#/components/screen/Screen'
import { useDeliveryAddress } from '#/features/order-start/addresses/useDeliveryAddress'
import { openTimedOrder } from '#/features/order-start/order-time/openTimedOrder'
import { useArrival } from '#/features/order-start/start/useArrival'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { colours } from '#/theme/colours'
import { headerPositions } from './saved-addresses/headerPositions'
import {
  mapCustomerAddressesToAddressLines,
  type StoredAddressLine,
} from './saved-addresses/mapCustomerAddressesToAddressLines'
import { useChooseDelivery } from './useChooseDelivery'

export function DeliveryAddressListScene() {
  // A key is looked up in delivery-address first, and in home only if it is missing there.
  const { t } = useTranslation(['delivery-address', 'home'], { nsMode: 'fallback' })
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const chooseDelivery = useChooseDelivery()
  const addRowComesFirst = useFeatureBool('DisplayAddAddressAtTop')
  const hasAutocomplete = useFeatureBool('AutoCompleteDeliveryAddress')
  // The header positions below are worked out from this same array, so they keep matching when the
  // flag moves the add row.
  const lines = mapCustomerAddressesToAddressLines(useDeliveryAddress(), t, addRowComesFirst)

  useArrival(chooseDelivery)

  function open({ uid, additionalData: address }: StoredAddressLine) {
    // Repeated here, before the address is stored, because another order may have been started
    // since the customer arrived on the screen.
    chooseDelivery()
    if (address) {
      dispatch(rootActions.addCustomerAddress(address))
      openTimedOrder(uid)
    } else {
      // A line without an address has nothing to store, so the customer goes on to enter one, and
      // the flag decides which of the two forms opens.
      navigation.navigate(hasAutocomplete ? 'delivery_autocomplete' : 'delivery_manual')
    }
  }

  return (
    <Screen screenName="delivery-list" screenClass="delivery-list-scene" backgroundColor={colours.white}>
      <AddressList
        testID="delivery-list"
        addresses={lines}
        swapNameAndAddress
        savedAddressHeader={t('Saved Addresses')}
        otherAddressHeader={t('Other Addresses')}
        {...headerPositions(lines)}
        onPress={open}
      />
    </Screen>
  )
}
