/*
 * Binds the date and time choice to the 'timed-order' translations; the opening hours may still be
 * undefined.
 */
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { OrderingTimeSlots } from '../core/orderRecords'
import { useDateTimeChoice } from './useDateTimeChoice'

export function useOrderLaterDateTimeSelector(openingHours: OrderingTimeSlots | undefined, locale: string) {
  const { t } = useTranslation('timed-order')
  return useDateTimeChoice(openingHours, t, locale)
}
