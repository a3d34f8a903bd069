import sortBy from 'lodash/sortBy'
import type {
  StoreQueryVariables,
  StoresAlternativeDistancesQueryVariables,
  StoresAlternativeStoresQueryVariables,
  StoreSearchQueryVariables,
} from '#/graphql/generated/types'
import { displayAddress, matchesSearch, metresBetween, storesDeliveringTo } from '../chain/geography'
import { MARKETS } from '../data/markets'
import { MINIMUM_ORDER, type Store } from '../data/stores'
import type { Position, Street } from '../data/streets'
import { toAmount } from '../pricing/money'
import { findStreets } from './addresses'
import { type Context, marketStores, requireStore } from './Context'

const PICKUP_RADIUS = 50_000
const UNSAFE_RADIUS = 100
const DRIVING_METRES_PER_SECOND = 8

const SURCHARGES = [
  ['Order.Delivery', 'Delivery fee', 'This fee helps to pay our drivers and to keep their scooters charged.'],
  ['Component.Size', 'Larger size', 'A larger size takes **more dough and more toppings**.'],
  ['Component.Option', 'Premium dip', 'Some dips are made with dearer ingredients.'],
].map(([surchargeCode, name, description]) => ({
  surchargeCode,
  media: [
    { mediaName: 'name', content: name, language: 'en' },
    { mediaName: 'description', content: description, language: 'en' },
  ],
}))

const storeType = ({ otherStops }: Store) => (otherStops ? 'Mobile' : 'Fixed')

const stopsOf = ({ storeNo, address, otherStops = [] }: Store) =>
  [address, ...otherStops].map((stop, index) => ({ locationId: `${storeNo}-${index + 1}`, stop }))

export function describeStore(store: Store, locationId?: string | null) {
  const address = stopsOf(store).find((entry) => entry.locationId === locationId)?.stop ?? store.address
  const market = MARKETS[address.market]
  return {
    storeNo: store.storeNo,
    storeType: storeType(store),
    media: {
      name: store.name,
      displayAddress: displayAddress(address),
      tradeName: `Vantaro's ${store.name}`,
    },
    geo: address.geo,
    timeZone: market.timeZone,
    phoneNo: `02 5550 ${store.storeNo}`,
    serviceMethods: { delivery: !store.otherStops, pickup: true, dineIn: false },
    loyalty: { isEnabled: true },
    priceInfo: {
      taxRate: market.taxRate,
      minOrderPricePickup: toAmount(MINIMUM_ORDER.Pickup, market),
      minOrderPriceDelivery: toAmount(MINIMUM_ORDER.Delivery, market),
    },
    pickupSubTypes: [],
    deliverySubTypes: [],
    features: (store.features ?? []).map((featureName) => ({ featureName, isEnabled: true })),
    surcharges: SURCHARGES,
    onlineOrderingEnabled: !store.isOffline,
  }
}

function pickupAddress({ market, geo, streetNo = '', street, suburb, state, postCode }: Street) {
  const attributes = { streetNumber: streetNo, streetName: street, suburb, state, postCode }
  return {
    geoLocation: geo,
    countryCode: market,
    attributes: Object.entries(attributes).map(([key, value]) => ({ key, value })),
  }
}

export const storeQueries = {
  store: ({ storeNo, locationId }: StoreQueryVariables, context: Context) =>
    describeStore(requireStore(context, storeNo), locationId),

  storeSearch: ({ searchString }: StoreSearchQueryVariables, context: Context) =>
    marketStores(context)
      .filter(({ name, address }) => matchesSearch(`${name} ${displayAddress(address)}`, searchString))
      .map((store) => describeStore(store)),

  pickupSearchStore(position: Position, context: Context) {
    const stores = marketStores(context).map((store) => ({
      name: store.name,
      storeNo: store.storeNo,
      storeType: storeType(store),
      locations: stopsOf(store)
        .map(({ locationId, stop }) => ({
          locationId,
          distance: metresBetween(position, stop.geo),
          address: pickupAddress(stop),
        }))
        .filter(({ distance }) => distance <= PICKUP_RADIUS),
    }))
    return sortBy(
      stores.filter(({ locations }) => locations.length > 0),
      ({ locations }) => locations[0]?.distance,
    )
  },

  deliverySearchStore(position: Position, context: Context) {
    const stores = storesDeliveringTo(marketStores(context), position)
    const isUnsafe = context.state.data.streets.some(
      (street) => street.isUnsafe && metresBetween(position, street.geo) <= UNSAFE_RADIUS,
    )
    if (isUnsafe || stores.length === 0) {
      return {
        canDeliver: false,
        canNotDeliverCode: isUnsafe ? 'UnSafeArea' : 'OutOfDeliveryArea',
        deliveryStoresAvailable: [],
      }
    }
    return { canDeliver: true, deliveryStoresAvailable: stores.map((store) => describeStore(store)) }
  },

  storeAlternativeStores(
    { input: { store, deliveryAddress } }: StoresAlternativeStoresQueryVariables,
    context: Context,
  ) {
    const attribute = (wanted: string) =>
      deliveryAddress.addressAttributes.find(({ name }) => name === wanted)?.value
    // An address that was typed by hand comes with the position 0, 0.
    const position = deliveryAddress.geolocation.latitude
      ? deliveryAddress.geolocation
      : findStreets(context, { street: attribute('streetName'), postCode: attribute('postcode') })[0]?.geo
    const stores = position ? storesDeliveringTo(marketStores(context), position) : []
    return {
      stores: stores.filter(({ storeNo }) => storeNo !== store.storeNo).map((other) => describeStore(other)),
    }
  },

  storesAlternativeDistances(
    { input: { storeNo, customerAddress } }: StoresAlternativeDistancesQueryVariables,
    context: Context,
  ) {
    const [street] = findStreets(context, {
      street: customerAddress?.streetName,
      postCode: customerAddress?.postalCode,
    })
    if (!street) return { alternativeStoreDistances: [] }
    return {
      alternativeStoreDistances: storesDeliveringTo(marketStores(context), street.geo)
        .filter((store) => store.storeNo !== storeNo)
        .map((store) => {
          const distanceInMeters = metresBetween(street.geo, store.address.geo)
          const timeInSeconds = Math.round(distanceInMeters / DRIVING_METRES_PER_SECOND)
          return { storeNo: store.storeNo, storeName: store.name, distanceInMeters, timeInSeconds }
        }),
    }
  },
}
