import { joinPresent } from '#/packages/address-feature/core/addressText'
import type { ManualDeliveryAddress } from './addressForm'

/** A street or a city that the backend proposes. Only streets have a suburb. */
export type Suggestion = { name: string; postCode?: string | null; suburb?: string | null }

/** A flat shows its "#floor-unit" only when both are known. */
export function formatDisplayAddressSG(address: ManualDeliveryAddress): string {
  const { streetNo, streetName, floorNo, unitNo, buildingName, suburb, postCode } = address
  const flat = floorNo && unitNo ? `#${floorNo}-${unitNo}` : undefined
  return joinPresent(
    ', ',
    joinPresent(' ', streetNo, streetName),
    flat,
    buildingName,
    joinPresent(' ', suburb, postCode),
  )
}

export const formatStreetNameBE = ({ name, suburb, postCode }: Suggestion) =>
  `${name} (${joinPresent(' ', suburb, postCode)})`

export const formatStreetNameFR = ({ name }: Suggestion) => name

export const formatSuburbFR = ({ name, postCode }: Suggestion) => joinPresent(' ', postCode, name)
