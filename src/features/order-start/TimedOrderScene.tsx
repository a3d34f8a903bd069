import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { FreshOrderingTimes } from '#/packages/address-feature/order-time/FreshOrderingTimes'
import { LoadFailure } from '#/packages/address-feature/order-time/LoadFailure'
import {
  useOrderLaterDescriptions,
  useOrderNowDescriptions,
} from '#/packages/address-feature/order-time/orderDescriptions'
import { createUseStyles, Divider, Notification, ProgressCircle, SnackBar, useTheme } from '#/packages/ubo-ux'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { ChangeStoreSheet } from './order-time/ChangeStoreSheet'
import { OrderTimeChoice } from './order-time/OrderTimeChoice'
import { StoreCard } from './order-time/StoreCard'
import { useEstimatedTimeInOrder } from './order-time/useEstimatedTimeInOrder'
import { useOrderStore } from './order-time/useOrderStore'
import { useStoreTimes } from './order-time/useStoreTimes'

export function TimedOrderScene() {
  const { colors } = useTheme()
  const isFocused = useIsFocused()
  const stores = useOrderStore()

  return (
    <Screen
      screenName="timed-order"
      screenClass="timed-order-scene"
      backgroundColor={colors.surface.primary}
      scroll
    >
      <FreshOrderingTimes isInFront={isFocused}>
        <OrderTimeStep {...stores} />
      </FreshOrderingTimes>
    </Screen>
  )
}

function OrderTimeStep({ store, firstStore }: ReturnType<typeof useOrderStore>) {
  const { t } = useTranslation('timed-order')
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const { serviceMethod, openingHours, loading, hasFailed, retry } = useStoreTimes(store?.storeNo)
  const { serviceMethodTitle } = useOrderNowDescriptions(serviceMethod, t)
  const texts = useOrderLaterDescriptions(serviceMethod, t, 'checkout')
  const estimate = useEstimatedTimeInOrder({
    serviceMethodTitle,
    serviceMethod,
    currentStore: store,
    loading,
    t,
  })
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const [showsStoreChanged, setShowsStoreChanged] = useState(false)

  function onChangeStore(chosen: StoreRecord) {
    // Whoever comes back from the menu has a started order, which keeps its store until the next start.
    dispatch(rootActions.selectServiceMethod({ serviceMethod }))
    dispatch(rootActions.setStore(chosen, firstStore))
    setShowsStoreChanged(true)
  }

  return (
    <>
      <View style={styles.content}>
        <StoreCard
          serviceMethod={serviceMethod}
          store={store}
          openingHours={openingHours}
          onChange={() => setIsSheetOpen(true)}
        />
        <Divider label={texts.orderTimePickerTitle} />
        {estimate.estimatedTimeInOrderTimeEnabled && estimate.estimatedTimeInOrderText !== '' && (
          <Notification
            trackingId="order_time-notify-estimated_time"
            type="info"
            label={estimate.estimatedTimeInOrderTitle}
            text={estimate.estimatedTimeInOrderText}
          />
        )}
        {!openingHours && (hasFailed ? <LoadFailure onRetry={retry} /> : <ProgressCircle size="md" />)}
        <OrderTimeChoice openingHours={openingHours} loading={loading} texts={texts} />
      </View>
      {isSheetOpen && firstStore && (
        <ChangeStoreSheet onClose={() => setIsSheetOpen(false)} onChangeStore={onChangeStore} />
      )}
      {showsStoreChanged && isFocused && (
        <SnackBar
          trackingId="order_time-notify-store_changed"
          placement="top"
          content={t('AlternativeStoreUpdated', { defaultValue: 'Delivery store updated.' })}
          onClose={() => setShowsStoreChanged(false)}
        />
      )}
    </>
  )
}

const useStyles = createUseStyles(({ size }) => ({ content: { padding: size[400], gap: size[600] } }))
