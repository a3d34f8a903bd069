/*
 * Turns raw order data into the texts and the type that the order header displays. The schedule
 * text is settled first, as both kinds of order use it; the service method then decides whether
 * the place is a store name or a delivery address.
 */
import type { TFunction } from 'i18next'
import type { BasketHeaderData } from '#/ordering/order/orderHeader'
import { toPascalCase } from '#/packages/address-feature/core/addressText'
import { getOrderHumanReadableDateTime } from '#/packages/address-feature/formatting/orderTexts'

type Order = { header?: BasketHeaderData; storeName?: string | null; displayAddress?: string }

/**
 * An absent or empty name gives an empty label, so the possessive text never appears with nothing
 * after it.
 */
function storeLabel(name: Order['storeName'], t: TFunction) {
  if (!name) return ''
  return t('VantarosStore', { defaultValue: "Vantaro's {{storeName}}", storeName: toPascalCase(name) })
}

/** How, when and where the order is served. `t` is of the "menu" namespace. */
export function orderLabels({ header = {}, storeName, displayAddress }: Order, locale: string, t: TFunction) {
  const { serviceMethod, scheduleType, time } = header
  // A chosen schedule without a time also reads as now, since there is nothing to format.
  const scheduleLabel =
    scheduleType === 'SELECT' && time ? getOrderHumanReadableDateTime(time, locale, t) : t('NOW')

  // Any other service method, and a missing one, is treated as delivery. The const assertions keep
  // the type field as the literal "pickup" or "delivery" instead of a plain string.
  if (serviceMethod === 'Pickup') {
    const locationLabel = storeLabel(storeName, t)
    return { type: 'pickup', serviceLabel: t('Pick Up'), scheduleLabel, locationLabel } as const
  }
  const locationLabel = displayAddress ?? t('Delivery address not available')
  return { type: 'delivery', serviceLabel: t('Delivery'), scheduleLabel, locationLabel } as const
}
