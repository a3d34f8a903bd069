import { convertToIgnoreAccents, tidyText } from '#/packages/address-feature/core/addressText'
import type {
  CustomerAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import { withBlockInUnit } from './malaysianFlat'

const HOUSE = ['streetNo', 'streetName', 'suburb', 'postCode'] as const
const DOOR = ['buildingName', 'streetNo', 'floorNo', 'unitNo'] as const

/** Whether two texts differ in no more than accents, capitals, blanks, apostrophes and the word for a Japanese chome. */
function isSameText(first?: string | null, second?: string | null): boolean {
  const [one, other] = [first, second].map((text) =>
    convertToIgnoreAccents(tidyText(text ?? '').toLowerCase())?.replace(/\s|-$|丁目$/g, ''),
  )
  return one === other
}

/** Whether all that is known of both houses is the same. Some searches know streets or postcodes only. */
export function isSameHouse(one: CustomerAddress, other: CustomerAddress): boolean {
  const known = HOUSE.filter((part) => one[part] && other[part])
  return known.length > 0 && known.every((part) => isSameText(one[part], other[part]))
}

/** Whether two stored addresses lead to one door. That can be written in several ways, and two flats can read the same. */
export function isSameAddress(one: StoredCustomerAddress, other: StoredCustomerAddress): boolean {
  const [first = {}, second = {}] = [one, other].map(({ customerAddress = {} }) =>
    withBlockInUnit(customerAddress),
  )
  const isSameDoor = DOOR.every((part) => isSameText(first[part], second[part]))
  return isSameDoor && (isSameText(one.displayAddress, other.displayAddress) || isSameHouse(first, second))
}
