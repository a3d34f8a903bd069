import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

type Part = string | null | undefined

/** A flat in one field: "C/3/12", or "C/-/12" without its floor. */
export const joinFlat = (block: Part, floor: Part, unit: Part) =>
  [block, floor, unit].map((part) => part || '-').join('/')

/** The backend has no field for a block. */
export function withBlockInUnit(address: CustomerAddress): CustomerAddress {
  const { blockNo, floorNo, unitNo } = address
  if (!blockNo) return address
  return { ...address, blockNo: undefined, floorNo: undefined, unitNo: joinFlat(blockNo, floorNo, unitNo) }
}
