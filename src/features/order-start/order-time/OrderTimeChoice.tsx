import { useState } from 'react'
import { View } from 'react-native'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '#/packages/address-feature/core/orderRecords'
import { NoOrderTimes } from '#/packages/address-feature/order-time/NoOrderTimes'
import type { OrderLaterDescriptions } from '#/packages/address-feature/order-time/orderDescriptions'
import { takesOrders } from '#/packages/address-feature/order-time/takesOrders'
import { useTimeChoice } from '#/packages/address-feature/order-time/TimeChoiceContext'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { useStartOrder } from '../start/useStartOrder'
import { OrderLaterForm } from './OrderLaterForm'

type Props = { openingHours: OrderingTimeSlots | undefined; loading: boolean; texts: OrderLaterDescriptions }

/** Now or later while the store takes orders; otherwise only later. */
export function OrderTimeChoice({ openingHours, loading, texts }: Props) {
  const styles = useStyles()
  const { startOrder } = useStartOrder()
  const addressSheet = useModalSheet()
  const [chosenBefore] = useTimeChoice()
  const [isLaterChosen, setIsLaterChosen] = useState(chosenBefore !== undefined)
  const isNowPossible = takesOrders(openingHours?.currentStoreStatus)
  const hasTradingDays = openingHours !== undefined && openingHours.dayOfTradeTimeSlots.length > 0

  function startAt(slot?: TimeSlotAvailability) {
    void startOrder(slot, openingHours, (start) => {
      // The customer may have come here from the sheet, which is only hidden and would return over the menu.
      addressSheet.close()
      start()
    })
  }

  return (
    <>
      {isNowPossible && (
        <View style={styles.buttons}>
          {hasTradingDays && (
            <Button
              trackingId="order_time-select-later"
              type="secondary"
              size="medium"
              label={texts.laterButtonTitle}
              onPress={() => setIsLaterChosen(true)}
              style={styles.button}
            />
          )}
          <Button
            trackingId="order_time-select-now"
            type="accent"
            size="medium"
            label={texts.nowButtonTitle}
            onPress={() => startAt()}
            style={styles.button}
          />
        </View>
      )}
      {openingHours && !isNowPossible && !hasTradingDays && <NoOrderTimes />}
      {hasTradingDays && (isLaterChosen || !isNowPossible) && (
        <OrderLaterForm openingHours={openingHours} loading={loading} texts={texts} onSchedule={startAt} />
      )}
    </>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  buttons: { flexDirection: 'row', gap: size[400] },
  button: { flex: 1 },
}))
