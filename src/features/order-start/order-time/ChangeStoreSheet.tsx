/*
 * Lets the customer move a delivery order to another store. The list starts on the current store,
 * and a tap only changes the local choice. Done loads the chosen store and hands its record to the
 * parent before closing, whereas Cancel, the background and an unchanged choice close the sheet
 * without a change.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { getFormattedStoreName } from '#/packages/address-feature/formatting/orderTexts'
import { createUseStyles, ListItem, Notification, Sheet } from '#/packages/ubo-ux'
import { system } from '#/platform/system'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { getCountryCode } from '#/services/market/currentMarket'
import { useAppSelector } from '#/state/hooks'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'
import { useAlternativeStores } from '../stores/useAlternativeStores'
import { useStoreSelect } from '../stores/useStoreSelect'

/**
 * onChangeStore gets the loaded record, and only when its number differs from the current store's.
 * onClose is called right after it, so the parent need not close the sheet itself.
 */
type Props = { onClose: () => void; onChangeStore: (store: StoreRecord) => void }

export function ChangeStoreSheet({ onClose, onChangeStore }: Props) {
  const { t } = useTranslation('timed-order')
  const styles = useStyles()
  const currentStoreNo = useAppSelector(selectSelectedCurrentStore)?.storeNo
  const { stores, isLoading } = useAlternativeStores()
  const { getStore, store: loadedStore } = useStoreSelect()
  const { reportAlternativeStoreSelected } = useReportCheckout()
  // Taken from the current store at mount only. It is undefined if no store is selected, and Done
  // then stays disabled until the customer picks one.
  const [chosenStoreNo, setChosenStoreNo] = useState(currentStoreNo)
  // A list of one counts as no alternatives: the footer keeps a single button and, once loading is
  // over, the notice appears below that one store.
  const hasAlternatives = stores.length > 1

  // Done is also disabled once a store has been loaded, which stops a second press from reporting
  // and loading again.
  async function onDone() {
    if (!chosenStoreNo || chosenStoreNo === currentStoreNo) return onClose()

    const application = system.os === 'ios' ? 'iOSApp' : 'AndroidApp'
    // Reported before the store is loaded, so the report covers a choice whose loading then fails.
    reportAlternativeStoreSelected(chosenStoreNo, getCountryCode(), currentStoreNo, application)
    const outcome = await getStore(chosenStoreNo)
    // Without a loaded store the sheet stays open and keeps the choice.
    if (!outcome?.data) return
    // Compares the number that came back, not the one asked for. If 1002 is requested but the
    // record says 1001, the current store, the sheet closes with no change.
    if (outcome.data.storeNo !== currentStoreNo) onChangeStore(outcome.data)
    onClose()
  }

  return (
    <Sheet
      trackingId="change_store-view-modal"
      title={t('AlternativeStoreChooseTitle', { defaultValue: 'Choose Delivery Store' })}
      hasScroll
      onBackgroundPress={onClose}
      onClose={onClose}
      footerType={hasAlternatives ? 'stacked' : 'single'}
      primaryButtonProps={{
        type: 'primary',
        label: t('AlternativeStoreDone', { defaultValue: 'Done' }),
        disabled: !chosenStoreNo || isLoading || loadedStore !== undefined,
        onPress: () => void onDone(),
      }}
      secondaryButtonProps={
        hasAlternatives
          ? {
              type: 'secondary',
              label: t('AlternativeStoreCancel', { defaultValue: 'Cancel' }),
              onPress: onClose,
            }
          : undefined
      }
    >
      <View style={styles.body}>
        <View role="radiogroup" style={styles.list}>
          {stores.map(({ storeNo, media }, index) => (
            <ListItem
              key={storeNo}
              trackingId="change_store-select-store"
              media="electric-moped-custom"
              label={getFormattedStoreName(t, media?.name)}
              control="radio"
              checked={storeNo === chosenStoreNo}
              hasDivider={index < stores.length - 1}
              onPress={() => setChosenStoreNo(storeNo)}
            />
          ))}
        </View>
        {!hasAlternatives && !isLoading && (
          <Notification
            trackingId="change_store-notify-store_not_found"
            type="info"
            label={t('AlternativeStoreNotFoundTitle', { defaultValue: 'No other stores available' })}
            text={t('AlternativeStoreNotFoundText', {
              defaultValue:
                'There are no other stores available within 2.5 km of the current store selection.',
            })}
          />
        )}
      </View>
    </Sheet>
  )
}

/**
 * The hidden overflow clips the rows to the rounded corners of the list.
 */
const useStyles = createUseStyles(({ borders, colors, size }) => ({
  body: { padding: size[400], gap: size[400] },
  list: { overflow: 'hidden', borderRadius: borders.radius.md, backgroundColor: colors.surface.secondary },
}))
