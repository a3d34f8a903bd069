/*
 * Lays out the pickup store search as a search bar above its list. It keeps no state: the text,
 * the addresses and the outcome come in as props, and typing, submitting and pressing a line go
 * back out through callbacks.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { SearchBar } from '#/components/inputs/SearchBar'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { buildStyles } from './buildStyles'
import { SearchList } from './SearchList'

type Props = {
  addresses: AddressLine[]
  loading: boolean
  outcome?: 'answered' | 'failed'
  searchText: string
  autoFocus?: boolean
  onSearchTextChanged: (text: string) => void
  onSubmit: () => void
  onLinePress: (line: AddressLine) => void
}

/**
 * The order matters: with the fallback mode, a key is looked up in the first namespace and then in
 * the second.
 */
const NAMESPACES = ['store-search', 'home']

/**
 * What is left in list, namely addresses, outcome and onLinePress, goes to SearchList as it is.
 */
export function StoreSearchPickupStoreContainer({
  loading,
  searchText,
  autoFocus,
  onSearchTextChanged,
  onSubmit,
  ...list
}: Props) {
  const { t } = useTranslation(NAMESPACES, { nsMode: 'fallback' })
  const styles = buildStyles(useVantarosTheme())

  return (
    <View style={styles.page}>
      <SearchBar
        testID="searchText"
        placeholder={t('Search Bar Placeholder Text')}
        value={searchText}
        autoFocus={autoFocus}
        autoCorrect={false}
        onChangeText={onSearchTextChanged}
        onSubmitEditing={onSubmit}
      />
      <SearchList {...list} isLoading={loading} styles={styles} t={t} />
    </View>
  )
}
