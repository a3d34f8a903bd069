import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { AddressList } from '#/components/address-list/AddressList'
import { GenericCard } from '#/components/cards/GenericCard'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import { Spinner } from '#/components/notices/Spinner'
import { spacing } from '#/theme/standardTheme'
import { AddressSearchErrorItem } from '../errors/AddressSearchErrorItem'
import type { PickupStoreLine } from '../stores/pickupStoreLines'

type Props = {
  testID: string
  addresses?: readonly PickupStoreLine[]
  isLoading: boolean
  onSelectAddress: (line: PickupStoreLine) => void
  onRetry: () => void
}

export function PickupStoreSearchResults({ testID, addresses, isLoading, onSelectAddress, onRetry }: Props) {
  const { t } = useTranslation('pickup-search', { useSuspense: false })
  if (isLoading || !addresses) return <Spinner testID={testID} style={styles.spaced} />

  if (addresses.length === 0) {
    const errorId = `${testID}.pickupSearchStoreError`
    return (
      <GenericCard testID={errorId} style={styles.spaced}>
        <GenericCardTitle
          testID={errorId}
          title={t('NoStoreFound', 'No Store Found')}
          allowFontScaling={false}
        />
        <AddressSearchErrorItem
          testID={errorId}
          title=""
          subtitle={t(
            'NoStoreFoundSubtitle',
            "We don't currently have a store within 50km of your selected location",
          )}
          buttons={[{ type: 'Retry', onPress: onRetry }]}
        />
      </GenericCard>
    )
  }

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.content}
    >
      <GenericCard testID={`${testID}.selectPickupStore`}>
        <GenericCardTitle
          testID={`${testID}.selectPickupStoreTitle`}
          title={t('SelectAStore', 'Select a Store')}
          allowFontScaling={false}
        />
        <AddressList
          testID={`${testID}.results`}
          addresses={addresses}
          defaultTitleColor
          scrollEnabled={false}
          onPress={onSelectAddress}
        />
      </GenericCard>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Reaches out over the screen's margin, so that the card's shadow is not cut off.
  scroller: { flex: 1, margin: -spacing.large, marginTop: 0 },
  spaced: { marginTop: spacing.large },
  content: { padding: spacing.large },
})
