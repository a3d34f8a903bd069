import intersection from 'lodash/intersection'
import pick from 'lodash/pick'
import pickBy from 'lodash/pickBy'
import words from 'lodash/words'
import type { CustomerAddress, RawAddress } from '#/packages/address-feature/core/storedCustomerAddress'

const DOOR = ['buildingName', 'floorNo', 'unitNo', 'streetNo'] as const

const isGiven = (text?: string | null) => Boolean(text?.trim())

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
