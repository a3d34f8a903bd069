import intersection from 'lodash/intersection'
import pick from 'lodash/pick'
import pickBy from 'lodash/pickBy'
import words from 'lodash/words'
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

/** In "14B" and "3/12", the number that was found holds the typed flat, too. */
function isFlatInNumber({ streetNo }: RawAddress, typed: CustomerAddress): boolean {
  const partsOf = (text?: string | null) => words(text?.toLowerCase())
  const rest = partsOf(streetNo)
  for (const part of partsOf(typed.streetNo)) if (rest.includes(part)) rest.splice(rest.indexOf(part), 1)
  return intersection(rest, partsOf(typed.unitNo)).length > 0
}

/** A result with what the customer typed of the door, where the search knows houses or streets only. */
export function withTypedDoor(known: RawAddress, typed: CustomerAddress): RawAddress {
  if (isFlatInNumber(known, typed)) return known
  return { ...known, ...pickBy(pick(typed, DOOR), isGiven), ...pickBy(known, isGiven) }
}
