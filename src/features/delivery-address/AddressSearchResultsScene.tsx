/*
 * Makes a found address line the delivery address of the order. The details shown in Japan and the
 * default list of results both hand their line to choose, which selects delivery, stores the
 * address, reports it and moves on to the order time. If the route already brings a single
 * address, an effect on mount sends it down the same path without a tap.
 */
import { StackActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { CountryToggle } from '#/components/market/CountryToggle'
import { Screen } from '#/components/screen/Screen'
import { openTimedOrder } from '#/features/order-start/order-time/openTimedOrder'
import { mapCustomerAddressToAddressLine } from '#/ordering/addresses/addressLines'
import { mapSearchAddressToCustomerAddress } from '#/ordering/addresses/customerAddresses'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { colours } from '#/theme/colours'
import { formatDisplayAddressSG } from './form/displayFormats'
import { AddressDetails } from './results/AddressDetails'
import { AddressSearchResultsListContainer } from './results/AddressSearchResultsListContainer'
import type { AddressSearchResultsParams, ResultLine } from './routeParams'
import { selectDelivery } from './selectDelivery'

/** The last step of every typed address: the line that the customer settles on becomes the order's. */
export function AddressSearchResultsScene() {
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<{ route: AddressSearchResultsParams }>>()
  // Without params all four are undefined, so nothing counts as settled and the screen waits for a
  // choice.
  const { address, storeNo, hasSingleAddress, chome } = params ?? {}
  const dispatch = useAppDispatch()
  const { reportFallBackAddressSearchAddressSelected } = useReportAutoCompleteDelivery()
  const { reportDeliveryAddressSelected } = useReportCheckout()
  const isSettled = Boolean(hasSingleAddress && address)

  function choose({ uid, additionalData }: ResultLine) {
    const { buildingName, streetName } = additionalData?.rawAddress ?? {}
    const found = mapSearchAddressToCustomerAddress(additionalData, buildingName, streetName)
    // Nothing has been dispatched or reported at this point, so a line that cannot be mapped
    // leaves the order as it was and the screen open.
    if (!found) return

    // The two fields come after the spread, so they start blank whatever the mapping returned.
    const stored = { ...found, deliveryInstructions: '', bewareOfAnimal: false }
    // Since the form opened, a link may have started another order above it.
    dispatch(selectDelivery())
    dispatch(rootActions.addCustomerAddress(stored))
    reportFallBackAddressSearchAddressSelected(stored)
    reportDeliveryAddressSelected()

    // With nothing to choose here, going back from the order time should skip this screen.
    if (isSettled) navigation.dispatch(StackActions.replace('timedOrder'))
    else openTimedOrder(uid)
  }

  // An effect event sees the current params and choose without being a dependency, which lets the
  // effect below keep its empty list.
  const takeSettledAddress = useEffectEvent(() => {
    // The line is false when nothing is settled and may be empty when the address cannot be
    // mapped. In both cases the customer still has to choose.
    const line = isSettled && mapCustomerAddressToAddressLine(address, storeNo, formatDisplayAddressSG)
    if (line) choose(line)
  })
  // Tied to the mount alone, because a run on later renders would store and report the same
  // address again.
  useEffect(() => takeSettledAddress(), [])

  return (
    <Screen
      screenName="delivery-address-results"
      screenClass="address-search-results-scene"
      backgroundColor={chome ? undefined : colours.white}
    >
      <CountryToggle
        JP={<AddressDetails testID="address-details" chome={chome} onContinue={choose} />}
        SG={false}
        default={<AddressSearchResultsListContainer address={address} onPress={choose} />}
      />
    </Screen>
  )
}
