import type { TFunction } from 'i18next'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { joinPresent, toPascalCase } from '#/packages/address-feature/core/addressText'
import type { PickupStores } from '#/packages/address-feature/pickup/pickupStoreRows'

type PickupStore = PickupStores[number]
type Location = PickupStore['locations'][number]

/** One place to collect from. The store behind it holds that location alone. */
export type PickupStoreLine = AddressLine<PickupStore>

function addressText({ address }: Location): string {
  const parts = Object.fromEntries(address.attributes.map(({ key, value }) => [key, value]))
  return joinPresent(
    ', ',
    joinPresent(' ', joinPresent('/', parts.unitNumber, parts.streetNumber), parts.streetName),
    joinPresent(' ', parts.postCode, parts.suburb),
    parts.state,
  )
}

function linesOf(store: PickupStore, t: TFunction): PickupStoreLine[] {
  const { name, storeNo, storeType, locations } = store
  const displayName = t('VantarosStore', "Vantaro's {{storeName}}", {
    storeName: toPascalCase(name),
    interpolation: { escapeValue: false },
  })
  return locations.map((location, index) => ({
    icon: storeType === 'Fixed' ? 'storeDetailsPickUp' : 'mobileTovIcon',
    name: displayName,
    address: addressText(location),
    suffix: location.distance ?? undefined,
    uid: locations.length < 2 ? storeNo : Number(`${storeNo}${index + 1}`),
    geo: location.address.geoLocation ?? undefined,
    structuredAddress: { title: name, subtitle: addressText(location) },
    additionalData: { ...store, locations: [location] },
  }))
}

const convertSuffixToNumber = (suffix: AddressLine['suffix']) => (typeof suffix === 'number' ? suffix : 0)

const sortAddressLineByLocation = (lines: PickupStoreLine[]) =>
  lines.sort((first, second) => convertSuffixToNumber(first.suffix) - convertSuffixToNumber(second.suffix))

/** The nearest locations first. `t` is of the "menu" namespace. */
export function transformPickupSearchResponse(
  t: TFunction,
  stores: readonly PickupStore[] | null | undefined,
  count: number,
): PickupStoreLine[] {
  return sortAddressLineByLocation((stores ?? []).flatMap((store) => linesOf(store, t)))
    .slice(0, count)
    .map((line) => ({ ...line, suffix: 'caret' }))
}
