/*
 * Draws the nearby, recent and search result lists with one shared section, told apart by a kind.
 * The kind picks the header, the test id and the look of the rows from a table. A press hands the
 * store number and pickup point back to the parent.
 */
import { View } from 'react-native'
import { ListItem } from '#/packages/ubo-ux'
import { SeparatorLabel } from '../components/SeparatorLabel'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { formatStoreDistance, type PickupStoreRow } from './pickupStoreRows'

/**
 * Each test id is also the stem for its rows, so the second search result is
 * 'pickup-store-list.option-1'.
 */
const SECTIONS = {
  nearby: {
    header: { key: 'Nearby', defaultValue: 'Nearby' },
    testID: 'pickup-store-list-nearby',
    row: { trackingId: 'pickup-view-store_nearby', media: 'my-location' },
  },
  recent: {
    header: { key: 'RecentlySelected', defaultValue: 'Recently Selected' },
    testID: 'pickup-store-list-recent',
    row: { trackingId: 'pickup-view-store_recent', media: 'history' },
  },
  results: {
    header: { key: 'SelectAStore', defaultValue: 'Select a Store' },
    testID: 'pickup-store-list',
    row: { trackingId: 'pickup-view-store_search', media: 'store', mediaFilled: true },
  },
} as const

type Props = {
  stores: PickupStoreRow[]
  loading?: boolean
  /**
   * The locationId tells apart the pickup points of one store and may be missing.
   */
  onPress: (storeNo: number, locationId?: string) => void
}

export const PickupNearbyStoreList = (props: Props) => <PickupStoreSection {...props} kind="nearby" />
export const PickupRecentStoreList = (props: Props) => <PickupStoreSection {...props} kind="recent" />
export const PickupSearchResultStoreList = (props: Props) => <PickupStoreSection {...props} kind="results" />

/** One titled list of stores; nothing while it has none. */
function PickupStoreSection({ kind, stores, loading, onPress }: Props & { kind: keyof typeof SECTIONS }) {
  const { t } = useTranslation('store-search')
  if (stores.length === 0) return null

  // In the recent list 0 metres gives no text, while the other lists print it as 0.0.
  const { header, testID, row } = SECTIONS[kind]
  // A recent store has a distance only when the device's position is known.
  const distanceText = (metres: number) =>
    kind === 'recent' && metres === 0 ? undefined : formatStoreDistance(t('Distance'), metres, t('KM'))

  // The index keeps the keys apart where a store number repeats: two points of store 1001 in the
  // first two rows get '1001-0' and '1001-1'. The last row has no divider, and all rows are
  // disabled while loading is true.
  return (
    <View testID={testID}>
      <SeparatorLabel label={t(header.key, { defaultValue: header.defaultValue })} />
      {stores.map(({ storeNo, locationId, title, subtitle, distance }, index) => (
        <ListItem
          // A store has one row for each of its pickup points.
          key={`${storeNo}-${index}`}
          {...row}
          testID={`${testID}.option-${index}`}
          label={title}
          text={subtitle}
          supportText={distanceText(distance)}
          accessibilityLabel={`${title}. ${subtitle}`}
          control="navigation"
          hasDivider={index < stores.length - 1}
          disabled={loading}
          onPress={() => onPress(storeNo, locationId)}
        />
      ))}
    </View>
  )
}
