/*
 * Lets a customer leave the choice of store open or pick one before the order goes on. It begins
 * as a single best-available row with an edit control. Pressing that fetches the stores for the
 * order's time and swaps the row for a radio list. The picked number is kept in the top component
 * and handed over by Continue, so a customer who never opens the list continues with undefined.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Button, createUseStyles, ListItem } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { AlternativeStore } from '../core/orderRecords'
import { LoadFailure } from './LoadFailure'

const OrderTimeTranslationKeys = {
  AlternativeStoresBestAvailable: 'Best Available Store',
  AlternativeStoresBestAvailableDescription: 'BestAvailableDescription',
}

const STORE_ICON = { media: 'electric-moped-custom', mediaColor: 'primary' } as const

type Props = {
  stores: AlternativeStore[]
  loading: boolean
  hasFailed: boolean
  /**
   * Blocks Continue while an order is starting; loading blocks it as well.
   */
  disabled: boolean
  orderTime: string | undefined
  fetchStores: (orderTime?: string) => void
  /** Without a number, the customer leaves the choice to us. */
  onPress: (storeNo: number | undefined) => void
}

export function AlternativeStoresSelection(props: Props) {
  const { stores, loading, hasFailed, disabled, orderTime, fetchStores, onPress } = props
  const styles = useStyles()
  const [mode, setMode] = useState<'button' | 'list'>('button')
  // Undefined is a choice in itself: it checks the best-available row, which is thus the default.
  const [selectedStoreNo, setSelectedStoreNo] = useState<number>()

  // Doubles as the retry after a failed load. If the list is already open, only the fetch has an
  // effect.
  function showList() {
    fetchStores(orderTime)
    setMode('list')
  }

  return (
    <View>
      {mode === 'button' ? (
        <AlternativeStoresButton onPress={showList} />
      ) : (
        <AlternativeStoresOptions
          {...{ stores, selectedStoreNo, loading }}
          onStoreSelect={setSelectedStoreNo}
        />
      )}
      <View style={styles.actions}>
        {hasFailed && <LoadFailure onRetry={showList} />}
        <Button
          trackingId="store-continue-alternative"
          testID="alternative-store-continue"
          label="Continue"
          type="primary"
          size="medium"
          disabled={loading || disabled}
          onPress={() => onPress(selectedStoreNo)}
        />
      </View>
    </View>
  )
}

/**
 * Both the closed button and the first radio show this row, so the customer reads the same words
 * before and after opening the list.
 */
function useBestAvailableRow() {
  const { t } = useTranslation('timed-order')
  return {
    ...STORE_ICON,
    label: t(OrderTimeTranslationKeys.AlternativeStoresBestAvailable),
    text: t(OrderTimeTranslationKeys.AlternativeStoresBestAvailableDescription, {
      defaultValue: 'Auto select a store based on my delivery address & order time',
    }),
  }
}

function AlternativeStoresButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('timed-order')
  const bestAvailable = useBestAvailableRow()

  return (
    <ListItem
      {...bestAvailable}
      trackingId="store-select-alternative"
      testID="alternative-stores-button"
      control="actionIcon"
      icon="edit"
      actionAccessibilityLabel={t('edit', { defaultValue: 'Edit' })}
      onPress={onPress}
    />
  )
}

type OptionsProps = Pick<Props, 'stores' | 'loading'> & {
  selectedStoreNo: number | undefined
  onStoreSelect: (storeNo: number | undefined) => void
}

/**
 * While stores load, only the best-available row is shown, disabled and marked as loading. The
 * store rows follow it, and each but the last has a divider: of three stores, the rows at index 0
 * and 1 have one and the row at index 2 has none.
 */
function AlternativeStoresOptions({ stores, selectedStoreNo, loading, onStoreSelect }: OptionsProps) {
  const bestAvailable = useBestAvailableRow()

  return (
    <View role="radiogroup">
      <ListItem
        {...bestAvailable}
        trackingId="store-view-alternative_default"
        testID="alternative-store-option-default"
        control="radio"
        hasDivider
        checked={selectedStoreNo === undefined}
        loading={loading}
        disabled={loading}
        onPress={() => onStoreSelect(undefined)}
      />
      {!loading &&
        stores.map(({ storeNo, media }, index) => (
          <ListItem
            key={storeNo}
            {...STORE_ICON}
            trackingId="store-view-alternative"
            testID={`alternative-store-option-${storeNo}`}
            label={media?.name ?? ''}
            control="radio"
            hasDivider={index < stores.length - 1}
            checked={selectedStoreNo === storeNo}
            onPress={() => onStoreSelect(storeNo)}
          />
        ))}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ actions: { gap: size[300], padding: size[400] } }))
