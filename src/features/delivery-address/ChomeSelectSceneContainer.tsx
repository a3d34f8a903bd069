/*
 * Searches by the postcode from the route and lists what it finds for the customer to pick from. A
 * pick is reported and passed to the addressSearchResults route as its chome param. Nothing is
 * written to the store here, so the order changes only once that next scene has taken a line.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { AddressList } from '#/components/address-list/AddressList'
import { Screen } from '#/components/screen/Screen'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { AddressCard } from './form/AddressCard'
import { SearchResultsContainer } from './results/SearchResultsContainer'
import { usePostCodeSearch } from './results/usePostCodeSearch'
import type { ChomeLine, ChomeSelectParams } from './routeParams'

/** The frame is left unnamed, since this step reports no screen view. */
export function ChomeSelectSceneContainer() {
  return (
    <Screen scroll>
      <ChomeSelectScene />
    </Screen>
  )
}

function ChomeSelectScene() {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<{ route: ChomeSelectParams }>>()
  const { reportFallBackAddressSearchAddressSelected } = useReportAutoCompleteDelivery()
  // Undefined if the route has no address. The search hook is called all the same, since hooks
  // must run on every render.
  const postCode = params?.address?.postCode
  const { formattedAddresses, loading, hasError } = usePostCodeSearch({ postCode })

  function choose(chome: ChomeLine) {
    reportFallBackAddressSearchAddressSelected({ chome })
    // Only the chome goes along, with no address, so the results scene cannot see it as settled
    // and waits for the customer to continue.
    navigation.navigate('addressSearchResults', { chome })
  }

  // The Screen around this scene scrolls, so the list has its own scrolling turned off. Two
  // vertical scrollers, one in the other, would compete for the same drag.
  return (
    <AddressCard
      testID="select-your-chome"
      titleTestID="select-your-chome.title"
      title={t('PostCodeChomeListTitle')}
    >
      <SearchResultsContainer
        data={formattedAddresses}
        loading={loading}
        hasError={hasError}
        rawAddress={{ postCode }}
      >
        <AddressList
          testID="postcode-search"
          addresses={formattedAddresses}
          scrollEnabled={false}
          onPress={choose}
        />
      </SearchResultsContainer>
    </AddressCard>
  )
}
