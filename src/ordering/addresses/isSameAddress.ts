import {
  convertToASCIICharacter,
  convertToIgnoreAccents,
  tidyText,
} from '#/packages/address-feature/core/addressText'
import type {
  CustomerAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import { withBlockInUnit } from './malaysianFlat'

const HOUSE = ['streetNo', 'streetName', 'suburb', 'postCode'] as const
const DOOR = ['streetNo', 'floorNo', 'unitNo'] as const

/** Leaves out what two texts of one meaning may differ in: accents, capitals, and more as in "2丁目", "No.9", "3樓" or "05". */
const fold = (text?: string | null) =>
  convertToASCIICharacter(convertToIgnoreAccents(tidyText(text ?? '').toLowerCase()))?.replace(
    /^no\.|^0+(?=\d)|\s|-$|(丁目|號|樓|室|floor|room)$/g,
    '',
  )

const isSameText = (first?: string | null, second?: string | null) => fold(first) === fold(second)

/** Whether all that is known of both houses is the same, if anything is. Some searches know streets or postcodes only. */
export function isSameHouse(one: CustomerAddress, other: CustomerAddress): boolean | undefined {
  const known = HOUSE.filter((part) => one[part] && other[part])
  return known.length > 0 ? known.every((part) => isSameText(one[part], other[part])) : undefined
}

/** A building's name is often left out. But without a flat beside it, it may hold the room. */
function isSameBuilding(one: CustomerAddress, other: CustomerAddress): boolean {
  const isLeftOut = !one.buildingName || !other.buildingName
  return (isLeftOut && Boolean(one.unitNo)) || isSameText(one.buildingName, other.buildingName)
}

/** Whether two stored addresses lead to one door. That can be written in several ways, and two flats can read the same. */
export function isSameAddress(one: StoredCustomerAddress, other: StoredCustomerAddress): boolean {
  const [first = {}, second = {}] = [one, other].map(({ customerAddress = {} }) =>
    withBlockInUnit(customerAddress),
  )
  const isSameDoor =
    DOOR.every((part) => isSameText(first[part], second[part])) && isSameBuilding(first, second)
  // Two towns can have the same street, and a text need not name the town.
  return isSameDoor && (isSameHouse(first, second) ?? isSameText(one.displayAddress, other.displayAddress))
}
