import { joinPresent } from '#/packages/address-feature/core/addressText'
import type {
  CustomerAddress,
  DeliveryAddressComponent,
} from '#/packages/address-feature/core/storedCustomerAddress'
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { EveryField } from '../EveryField'
import { toFieldRecord } from './addressComponents'

type Template = (address: CustomerAddress) => string
type Part = string | null | undefined

const words = (...parts: Part[]) => joinPresent(' ', ...parts)
const clauses = (...parts: Part[]) => joinPresent(', ', ...parts)

const unitFirst: Template = ({ unitNo, streetNo, streetName, suburb, state, postCode }) =>
  clauses(words(joinPresent('/', unitNo, streetNo), streetName), words(suburb, state, postCode))

const unitLast: Template = ({ streetName, streetNo, unitNo, postCode, suburb, state }) =>
  clauses(words(streetName, joinPresent('/', streetNo, unitNo)), words(postCode, suburb, state))

const TEMPLATES: ByMarket<Template> = {
  AU: unitFirst,
  NZ: unitFirst,
  TW: unitFirst,
  NL: unitLast,
  BE: unitLast,
  DE: ({ streetName, streetNo, postCode, suburb, state }) =>
    clauses(words(streetName, streetNo), words(postCode, suburb, state)),
  FR: ({ streetNo, streetName, postCode, suburb, state }) =>
    clauses(words(streetNo, streetName), words(postCode, suburb, state)),
  SG: ({ streetNo, streetName, floorNo, unitNo, buildingName, suburb, postCode }) =>
    clauses(
      words(streetNo, streetName),
      joinPresent('-', floorNo && `#${floorNo}`, unitNo),
      buildingName,
      words(suburb, postCode),
    ),
  JP: ({ postCode, state, suburb, streetName, streetNo, buildingName }) =>
    words(postCode, state, suburb, streetName, streetNo, buildingName),
  MY: ({ buildingName, unitNo, streetNo, streetName, suburb, postCode, state }) =>
    clauses(buildingName, unitNo, words(streetNo, streetName), suburb, words(postCode, state)),
}

/** One line in the market's order and punctuation; nothing for a market that has no template. */
export function mapCountryToDisplayAddress(address: CustomerAddress, market: string): string | undefined {
  const { buildingName, floorNo, unitNo, streetNo, streetName, suburb, state, postCode } = address
  // Named one by one, so that a new field asks which templates should show it.
  return TEMPLATES[market]?.({
    buildingName,
    blockNo: undefined,
    floorNo,
    unitNo,
    streetNo,
    streetName,
    suburb,
    state,
    postCode,
  } satisfies EveryField<CustomerAddress>)
}

export function mapAddressComponentsToDisplayAddress(
  components: readonly DeliveryAddressComponent[] | null | undefined,
  market: string,
): string | undefined {
  return mapCountryToDisplayAddress(toFieldRecord(components), market)
}
