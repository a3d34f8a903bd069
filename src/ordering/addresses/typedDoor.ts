import pick from 'lodash/pick'
import pickBy from 'lodash/pickBy'
import { convertToIgnoreAccents, tidyText } from '#/packages/address-feature/core/addressText'
import type { CustomerAddress, RawAddress } from '#/packages/address-feature/core/storedCustomerAddress'

const DOOR = ['buildingName', 'floorNo', 'unitNo', 'streetNo'] as const

const isGiven = (text?: string | null) => Boolean(text?.trim())

/** Whether two texts differ in no more than their accents, capitals, blanks and apostrophes. */
export function isSameText(first?: string | null, second?: string | null): boolean {
  const [one, other] = [first, second].map((text) =>
    convertToIgnoreAccents(tidyText(text ?? '').toLowerCase())?.replace(/\s/g, ''),
  )
  return one === other
}

/**
 * A result with what the customer typed of the door, where the search knows houses or streets only. A house with another
 * number is left as it is, since that may hold the flat, as in "14B".
 */
export function withTypedDoor(known: RawAddress, typed: CustomerAddress): RawAddress {
  if (isGiven(known.streetNo) && !isSameText(known.streetNo, typed.streetNo)) return known
  return { ...known, ...pickBy(pick(typed, DOOR), isGiven), ...pickBy(known, isGiven) }
}
