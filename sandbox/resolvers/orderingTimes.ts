/*
 * Tells when a store can take an order and when that order would be ready. The queries about slots
 * start from slotsOf, which reads the store's slots at the sandbox clock, and reshape that result
 * for different clients of the schema. The estimate is separate: it adds the lead time to an
 * instant and is also used for orders already placed.
 */
import type {
  CalculateDeliveryOrderingTimesQueryVariables,
  CalculatePickupOrderingTimesQueryVariables,
  ServiceMethodEnum,
} from '#/graphql/generated/types'
import { storesDeliveringTo } from '../chain/geography'
import { LEAD_MINUTES, orderingTimeSlots, storeTime, toIso } from '../chain/openingHours'
import type { Store } from '../data/stores'
import { type Context, marketStores, requireStore } from './Context'

type Service = { storeNo: number; serviceMethod: ServiceMethodEnum }

/**
 * A diverted order still goes through, at another store, so it counts as orderable. Other statuses
 * do not, Busy included.
 */
const isOrderable = (status: string | null) => status === 'Available' || status === 'ServiceMethodDiverted'

/** When an order that starts at `instant` will be in the customer's hands. */
export function estimate(store: Store, serviceMethod: ServiceMethodEnum, instant: number) {
  // With a lead time of 30 minutes, an instant of 12:00 gives 12:30 as the estimate, between 12:25
  // and 12:35. Opening hours play no part.
  const after = (slack: number) =>
    toIso(storeTime(store, instant).plus({ minutes: LEAD_MINUTES[serviceMethod] + slack }))
  return { estimated: after(0), min: after(-5), max: after(5) }
}

const slotsOf = ({ storeNo, serviceMethod }: Service, context: Context) =>
  orderingTimeSlots(requireStore(context, storeNo), serviceMethod, context.state.clock())

/** These times follow a diversion themselves, by naming the store that takes the order. */
function calculatedTimes(service: Service, context: Context) {
  const slots = slotsOf(service, context)
  // If store 1006 diverts to 1001, the answer names 1001 throughout, for the later slots as well
  // as for now.
  const storeNo = slots.currentStoreDivertToStoreNo ?? slots.storeNo
  // Since the answer already names the store that takes the order, a diversion is reported as
  // Available. Busy, closed and null statuses pass through unchanged.
  const followed = (status: string | null) => (isOrderable(status) ? 'Available' : status)
  return {
    asap: {
      storeNo,
      status: followed(slots.currentStoreStatus),
      storeDateTime: slots.currentStoreDateTime,
      minutesTillClose: slots.closesInMinutes,
      message: { value: slots.currentStoreStatusMessage ?? '' },
    },
    dates: slots.dayOfTradeTimeSlots.map(({ dayOfTrade, timeSlotAvailabilities }) => ({
      tradeDate: dayOfTrade,
      times: timeSlotAvailabilities.map((slot) => ({
        timeSlot: slot.slotTime,
        status: followed(slot.timeSlotStatus),
        storeNo,
      })),
    })),
  }
}

export const orderingTimeQueries = {
  orderingTimeSlots: slotsOf,

  // The prefix test counts ClosingSoonServiceMethodUnavailable as within trading hours, since it
  // does not start with Closed. The alternate method is offered only on the exact status
  // ServiceMethodUnavailable.
  orderingTimes(service: Service, context: Context) {
    const { currentStoreStatus, leadTime, dayOfTradeTimeSlots } = slotsOf(service, context)
    return {
      isAsapAvailable: isOrderable(currentStoreStatus),
      isWithinTradingHours: !currentStoreStatus.startsWith('Closed'),
      isAlternateServiceMethodAvailable: currentStoreStatus === 'ServiceMethodUnavailable',
      leadTime,
      dates: dayOfTradeTimeSlots.map(({ dayOfTrade, timeSlotAvailabilities }) => ({
        date: dayOfTrade,
        slotsWithAvailability: timeSlotAvailabilities.map((slot) => ({
          slot: slot.slotTime,
          isAvailable: isOrderable(slot.timeSlotStatus),
        })),
      })),
    }
  },

  calculatePickupOrderingTimes: ({ storeNo }: CalculatePickupOrderingTimesQueryVariables, context: Context) =>
    calculatedTimes({ storeNo, serviceMethod: 'Pickup' }, context),

  calculateDeliveryOrderingTimes(
    { geolocation }: CalculateDeliveryOrderingTimesQueryVariables,
    context: Context,
  ) {
    // The client sends a position and no store, so the first store that delivers there is used. If
    // none does, the answer is undefined.
    const [store] = storesDeliveringTo(marketStores(context), geolocation)
    return store && calculatedTimes({ storeNo: store.storeNo, serviceMethod: 'Delivery' }, context)
  },

  preOrderEstimate: ({ storeNo, serviceMethod }: Service, context: Context) =>
    estimate(requireStore(context, storeNo), serviceMethod, context.state.clock()),
}
