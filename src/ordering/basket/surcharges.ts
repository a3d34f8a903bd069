/*
 * Looks up surcharges by code and formats their prices for display. The lookups rest on
 * findByCode, and the text is either one surcharge's price or a sum.
 */
import sumBy from 'lodash/sumBy'
import { getFormattedPrice } from '../prices/getFormattedPrice'
import { findByCode } from '../product/findByCode'
import type { Surcharge } from './basketRecords'

type Surcharges = readonly Surcharge[] | null | undefined

/** @public */
export function getSurchargeWithCode(code: string, surcharges: Surcharges): Surcharge | undefined {
  return findByCode(surcharges, code)
}

/** @public */
export function getSurchargePriceWithCode(code: string, surcharges: Surcharges): number | undefined {
  // A price of 0 gives undefined, just as a missing surcharge does, so callers cannot tell the two
  // apart.
  return getSurchargeWithCode(code, surcharges)?.price || undefined
}

/** With a code, that surcharge's price; without one, the sum of all that are not excluded. */
export function getSurchargeText(
  line: { surcharges?: Surcharges } | null | undefined,
  excludedCodes: readonly string[] | null | undefined,
  locale: string,
  code?: string,
): string | null | undefined {
  // Null means that the line has no list of surcharges. An empty list goes on and gives the
  // formatted price of 0.
  if (!line?.surcharges) return null
  if (code) {
    const surcharge = getSurchargeWithCode(code, line.surcharges)
    // An unknown code gives undefined. The excluded codes play no part when a code is asked for.
    return surcharge && getFormattedPrice(surcharge.price, locale)
  }
  // With prices 2 for A and 3 for B and A excluded, the text shows 3.
  const included = line.surcharges.filter((surcharge) => !excludedCodes?.includes(surcharge.code))
  return getFormattedPrice(sumBy(included, 'price'), locale)
}
