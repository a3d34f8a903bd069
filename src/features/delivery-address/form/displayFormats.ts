import { joinPresent } from '#/packages/address-feature/core/addressText'
import type { ManualDeliveryAddress } from './addressForm'

/** A street or a city that the backend proposes. Only streets have a suburb. */
export type Suggestion = { name: string; postCode?: string | null; suburb?: string | null }

const streetLine = ({ streetNo, streetName }: ManualDeliveryAddress) => joinPresent(' ', streetNo, streetName)

const areaLine = ({ suburb, postCode }: ManualDeliveryAddress) => joinPresent(' ', suburb, postCode)

const getSGLandedDisplayAddress = (address: ManualDeliveryAddress) =>
  joinPresent(', ', streetLine(address), address.buildingName, areaLine(address))

function getSGNonLandedDisplayAddress(address: ManualDeliveryAddress): string {
  const { floorNo, unitNo, buildingName } = address
  return joinPresent(', ', streetLine(address), `#${floorNo}-${unitNo}`, buildingName, areaLine(address))
}

/** An address reads as a flat only when both its floor and its unit are known. */
export function formatDisplayAddressSG(address: ManualDeliveryAddress): string {
  const isFlat = address.floorNo && address.unitNo
  return isFlat ? getSGNonLandedDisplayAddress(address) : getSGLandedDisplayAddress(address)
}

export const formatStreetNameBE = ({ name, suburb, postCode }: Suggestion) =>
  `${name} (${joinPresent(' ', suburb, postCode)})`

export const formatStreetNameFR = ({ name }: Suggestion) => name

export const formatSuburbFR = ({ name, postCode }: Suggestion) => joinPresent(' ', postCode, name)
