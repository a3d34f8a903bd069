import sumBy from 'lodash/sumBy'
import type { BasketPortion, Surcharge } from '#/ordering/basket/basketRecords'
import { getSurchargeText } from '#/ordering/basket/surcharges'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'

type Line = Pick<BasketPortion, 'surcharges'>

export const SIZE_SURCHARGE = 'Component.Size'
export const CRUST_SURCHARGE = 'Component.Crust'
const CHANGE_SURCHARGES = ['Component.Topping.Sauce', 'Component.Topping']
/** In order of precedence. */
const HALF_N_HALF_SURCHARGES = ['Product.HalfNHalf', 'Product.CVHalfnHalf', 'Product.Tarnel']

/** The surcharges that have rows of their own on a product line. */
export const notAllOtherSurcharges = [CRUST_SURCHARGE, ...CHANGE_SURCHARGES]
/** The surcharges that have rows of their own on a half-and-half line. */
export const PORTION_ROW_SURCHARGES = [SIZE_SURCHARGE, CRUST_SURCHARGE, ...HALF_N_HALF_SURCHARGES]

export function surchargesExcept({ surcharges }: Line, codes: readonly string[]): Surcharge[] {
  return (surcharges ?? []).filter(({ code }) => !codes.includes(code))
}

/** What the sauce and the toppings cost together; nothing when neither is charged. */
export function getChangesSurcharge({ surcharges }: Line, locale: string): string | undefined {
  const charged = (surcharges ?? []).filter(({ code }) => CHANGE_SURCHARGES.includes(code))
  return charged.length > 0 ? getFormattedPrice(sumBy(charged, 'price'), locale) : undefined
}

export function getHalfNHalfSurcharge(line: Line, locale: string): string | undefined {
  return (
    HALF_N_HALF_SURCHARGES.map((code) => getSurchargeText(line, null, locale, code)).find(Boolean) ??
    undefined
  )
}
