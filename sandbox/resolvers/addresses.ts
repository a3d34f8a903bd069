/*
 * Answers address searches from the sample streets of the request's market. The queries all start
 * from `findStreets`, and two of them use `storeFor` to learn whether a street gets delivery.
 */
import uniqBy from 'lodash/uniqBy'
import type {
  AddressSearchQueryVariables,
  DeliveryStreetsQueryVariables,
  DeliverySuburbsQueryVariables,
} from '#/graphql/generated/types'
import { displayAddress, matchesSearch, storesDeliveringTo } from '../chain/geography'
import type { Street } from '../data/streets'
import { type Context, marketStores } from './Context'

type Search = Partial<Record<'street' | 'suburb' | 'postCode', string | null>>

// The Malaysian form sends the kind of street as an abbreviation.
const spelledOut = (street?: string | null) => street?.replace(/^jln /, 'Jalan ')

/**
 * A street must match the street, suburb and postcode searches together.
 */
export function findStreets({ state, market }: Context, search: Search): Street[] {
  return state.data.streets.filter(
    (entry) =>
      entry.market === market.code &&
      matchesSearch(entry.street, spelledOut(search.street)) &&
      matchesSearch(entry.suburb, search.suburb) &&
      matchesSearch(entry.postCode, search.postCode),
  )
}

/**
 * Gives nothing for a street marked unsafe, even if a store would reach it. Otherwise the first
 * store in the list is taken.
 */
const storeFor = (street: Street, context: Context) =>
  street.isUnsafe ? undefined : storesDeliveringTo(marketStores(context), street.geo)[0]

export const addressQueries = {
  deliverySearch(
    { streetName, suburb, postCode, streetNo, ...premises }: AddressSearchQueryVariables,
    context: Context,
  ) {
    return findStreets(context, { street: streetName, suburb, postCode }).flatMap((street) => {
      const store = storeFor(street, context)
      // Streets without a delivering store are left out of the results.
      if (!store) return []
      // The street's own number stands in when the search gives none.
      const address = { ...street, streetNo: streetNo || street.streetNo }
      return {
        storeNo: store.storeNo,
        media: { displayAddress: displayAddress(address, premises.unitNo) },
        rawAddress: { ...address, ...premises },
        geolocation: street.geo,
      }
    })
  },

  deliverySuburbs({ name }: DeliverySuburbsQueryVariables, context: Context) {
    // Each word may match the suburb or the postcode, so a search can combine both in either
    // order.
    const streets = findStreets(context, {}).filter(({ suburb, postCode }) =>
      name.split(' ').every((word) => matchesSearch(`${suburb} ${postCode}`, word)),
    )
    // Many streets share a suburb, so each pair of suburb and postcode is listed once.
    return uniqBy(streets, ({ suburb, postCode }) => suburb + postCode).map((street) => ({
      name: street.suburb,
      postCode: street.postCode,
      region: street.state,
      isPickupOnly: !storeFor(street, context),
    }))
  },

  deliveryStreets: (search: DeliveryStreetsQueryVariables, context: Context) =>
    findStreets(context, search).map(({ street, postCode, state, suburb }) => ({
      name: street,
      postCode,
      region: state,
      suburb,
    })),
}
