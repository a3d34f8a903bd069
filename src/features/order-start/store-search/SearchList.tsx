/*
 * Draws the part of the store search below the input: a spinner while loading, otherwise a notice
 * about the last search, if one is due, above the list of stores. The caller's addresses are
 * regrouped so that the saved ones come first, and the header positions are counted from that
 * grouping. A failed search gets its notice whether or not there are addresses, whereas the notice
 * for no results also needs an empty list.
 */
import type { TFunction } from 'i18next'
import partition from 'lodash/partition'
import { View } from 'react-native'
import { AddressList } from '#/components/address-list/AddressList'
import { Spinner } from '#/components/notices/Spinner'
import { StandardText } from '#/components/text/StandardText'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import type { buildStyles } from './buildStyles'

type Props = {
  addresses: AddressLine[]
  isLoading: boolean
  /** How the latest search ended. Absent until one has, and again once the field is emptied. */
  outcome?: 'answered' | 'failed'
  onLinePress: (line: AddressLine) => void
  styles: ReturnType<typeof buildStyles>
  t: TFunction
}

export function SearchList({ addresses, isLoading, outcome, onLinePress, styles, t }: Props) {
  // Loading replaces the notices and the list alike, so the outcome of an earlier search is not
  // shown while the next one runs.
  if (isLoading) return <Spinner testID="store-search-pickup-store-loading" style={styles.spinner} />

  // The order within both groups stays as given. With 2 saved stores and 3 others, the headers
  // stand at indexes 0 and 2 of the joined list.
  const [saved, others] = partition(addresses, 'saved')
  // Without a saved store both header indexes stay undefined.
  const hasHeaders = saved.length > 0
  return (
    <>
      {outcome === 'failed' && (
        <Notice
          testID="search-failed"
          title={t('StoreSearchGenericError', 'Something went wrong')}
          advice={t('StoreSearchGenericErrorSubtitle', 'Please try again.')}
          styles={styles}
        />
      )}
      {outcome === 'answered' && addresses.length === 0 && (
        <Notice testID="no-results" title={t('No stores found for this search term')} styles={styles} />
      )}
      <AddressList
        testID="pickup-store-search"
        addresses={[...saved, ...others]}
        onPress={onLinePress}
        savedHeaderIndex={hasHeaders ? 0 : undefined}
        savedAddressHeader={t('Saved Stores')}
        otherHeaderIndex={hasHeaders ? saved.length : undefined}
        otherAddressHeader={t('Other Stores')}
      />
    </>
  )
}

type NoticeProps = Pick<Props, 'styles'> & { title: string; advice?: string; testID: string }

function Notice({ title, advice, styles, testID }: NoticeProps) {
  return (
    <View testID={testID} role="alert" style={styles.notice}>
      <SpokenMessage texts={[title, advice]} />
      <StandardText text={title} fontSize={20} weight="bold" style={styles.noticeText} />
      <StandardText text={advice} fontSize={17} style={styles.noticeText} />
    </View>
  )
}
