import type { TFunction } from 'i18next'
import partition from 'lodash/partition'
import { AddressList } from '#/components/address-list/AddressList'
import { Spinner } from '#/components/notices/Spinner'
import { StandardText } from '#/components/text/StandardText'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { buildStyles } from './buildStyles'

type Props = {
  addresses: AddressLine[]
  isLoading: boolean
  onLinePress: (line: AddressLine) => void
  searchText: string
  styles: ReturnType<typeof buildStyles>
  t: TFunction
}

export function SearchList({ addresses, isLoading, onLinePress, searchText, styles, t }: Props) {
  if (isLoading) return <Spinner testID="store-search-pickup-store-loading" style={styles.spinner} />

  if (addresses.length === 0) {
    if (!searchText) return null
    return (
      <StandardText
        testID="no-results"
        text={t('No stores found for this search term')}
        fontSize={20}
        weight="bold"
        style={styles.noResults}
      />
    )
  }

  const [saved, others] = partition(addresses, 'saved')
  const hasHeaders = saved.length > 0
  return (
    <AddressList
      testID="pickup-store-search"
      addresses={[...saved, ...others]}
      onPress={onLinePress}
      savedHeaderIndex={hasHeaders ? 0 : undefined}
      savedAddressHeader={t('Saved Stores')}
      otherHeaderIndex={hasHeaders ? saved.length : undefined}
      otherAddressHeader={t('Other Stores')}
    />
  )
}
