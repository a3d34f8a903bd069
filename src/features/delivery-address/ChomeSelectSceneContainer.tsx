import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { ScrollView } from 'react-native'
import { AddressList } from '#/components/address-list/AddressList'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { AddressCard } from './form/AddressCard'
import { SearchResultsContainer } from './results/SearchResultsContainer'
import { usePostCodeSearch } from './results/usePostCodeSearch'
import type { ChomeLine, ChomeSelectParams } from './routeParams'

export function ChomeSelectSceneContainer() {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<{ route: ChomeSelectParams }>>()
  const { reportFallBackAddressSearchAddressSelected } = useReportAutoCompleteDelivery()
  const postCode = params?.address?.postCode
  const { formattedAddresses, loading, hasError } = usePostCodeSearch({ postCode })

  function choose(chome: ChomeLine) {
    reportFallBackAddressSearchAddressSelected({ chome })
    navigation.navigate('addressSearchResults', { chome })
  }

  return (
    <ScrollView>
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
    </ScrollView>
  )
}
