/*
 * Puts together the step in which a customer chooses when to order, now or later. useOrderTimeStep
 * supplies the ordering times, the state of loading and starting, and the actions, while the
 * components show these and call back. A chosen time goes through step.chooseTime, with a slot for
 * later and without one for now. When a choice between alternative stores is open, it takes the
 * place of the whole step and answers through step.chooseStore.
 */
import { View } from 'react-native'
import { createUseStyles, Divider, ProgressCircle } from '#/packages/ubo-ux'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage, useTranslation } from '../contexts/AddressFeatureContext'
import { AlternativeStoresSelection } from './AlternativeStoresSelection'
import { FreshOrderingTimes } from './FreshOrderingTimes'
import { LoadFailure } from './LoadFailure'
import { NoOrderTimes } from './NoOrderTimes'
import { OrderLaterContainer } from './OrderLaterContainer'
import { OrderNowButton } from './OrderNowButton'
import { OrderTimeInfoComponent } from './OrderTimeInfoComponent'
import { OrderTimeStoreStatusComponent } from './OrderTimeStoreStatusComponent'
import { takesOrders } from './takesOrders'
import { UnservedAddress } from './UnservedAddress'
import { useOrderTimeStep } from './useOrderTimeStep'
import { useStoreDetails } from './useStoreDetails'

/**
 * The step is a separate component so that FreshOrderingTimes can remount it by changing a key,
 * and with it drop the state that its hooks hold.
 */
export function OrderTimeSceneContainer() {
  return (
    <FreshOrderingTimes>
      <OrderTimeStep />
    </FreshOrderingTimes>
  )
}

function OrderTimeStep() {
  const { t } = useTranslation('timed-order')
  const { locale } = useLanguage()
  const styles = useStyles()
  const { selectedStore, serviceMethod, selectedDeliveryAddress } = useCustomer()
  const { openingHours, alternatives, ...step } = useOrderTimeStep()
  const storeDetails = useStoreDetails(serviceMethod, selectedStore, openingHours, locale)
  const isAsapAvailable = takesOrders(openingHours?.currentStoreStatus)
  // Counts days of any status, so a list of nothing but closed days still shows the selects.
  const hasTradingDays = openingHours !== undefined && openingHours.dayOfTradeTimeSlots.length > 0
  // The small spinner shows while an order starts, and until the times have loaded, failed or
  // proved the address unserved. A failure thus ends the waiting and leaves the retry in view.
  const isWaiting = step.isStarting || !(openingHours || step.hasFailed || step.isUnserved)

  // Goes before the choice of stores, so a calculation hides that too. Both early returns come
  // after the hooks, which React needs called in the same order on each render.
  if (step.isCalculating) {
    return (
      <View testID="order-time-loading-indicator" style={styles.loading}>
        <ProgressCircle size="md" />
      </View>
    )
  }

  if (alternatives.alternativeStoresEnabled && alternatives.showAlternativeStores) {
    return (
      <AlternativeStoresSelection
        stores={alternatives.stores}
        loading={alternatives.isLoading}
        hasFailed={alternatives.hasFailed}
        disabled={step.isStarting}
        orderTime={step.pendingSlot?.slotTime ?? undefined}
        fetchStores={alternatives.fetchStores}
        onPress={step.chooseStore}
      />
    )
  }

  // When ordering now is not possible, trading days open the later selects at once, while an empty
  // list of days brings up NoOrderTimes instead. The store's status notice is for delivery with
  // fixed times; on pickup the info row carries the status.
  return (
    <View style={styles.scene}>
      <OrderTimeInfoComponent
        {...{ storeDetails, serviceMethod }}
        deliveryAddress={selectedDeliveryAddress}
      />
      <View style={styles.choices}>
        <Divider label={t('Order Time')} />
        {serviceMethod === 'Delivery' && !step.isDynamic && selectedStore && (
          <OrderTimeStoreStatusComponent openingHours={openingHours} storeDetails={storeDetails} />
        )}
        {step.isUnserved && <UnservedAddress />}
        {step.hasFailed && <LoadFailure onRetry={step.retry} />}
        <OrderNowButton
          isAsapAvailable={isAsapAvailable}
          disabled={step.isNowDisabled}
          onStartOrder={() => step.chooseTime()}
        />
        {openingHours && !isAsapAvailable && !hasTradingDays && <NoOrderTimes />}
        {hasTradingDays && (
          <OrderLaterContainer
            openingHours={openingHours}
            defaultExpandTimeSelect={!isAsapAvailable}
            disabled={step.isLaterDisabled}
            fetchStoreIfNeeded={step.fetchStoreIfNeeded}
            onStartOrder={step.chooseTime}
          />
        )}
        {isWaiting && <ProgressCircle size="sm" />}
      </View>
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  loading: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: size[800] },
  scene: { paddingTop: size[200] },
  choices: { gap: size[300], padding: size[400], paddingTop: size[200] },
}))
