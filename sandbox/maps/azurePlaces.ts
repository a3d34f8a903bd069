/*
 * Converts the sandbox's places into the shapes of Azure Maps search and reverse geocoding
 * answers, and the index names of a search into kinds of place. Both conversions share
 * `addressOf`, so a place has the same address in either answer.
 */
import { countryOf, describePlace, postCodeOf } from './describePlace'
import { type Place, placeId, type PlaceKind } from './places'

const TYPES: Record<PlaceKind, string> = {
  house: 'Point Address',
  street: 'Street',
  postcode: 'Geography',
  town: 'Geography',
}

const KINDS_BY_INDEX: Partial<Record<string, PlaceKind[]>> = {
  PAD: ['house'],
  Addr: ['house'],
  Str: ['street'],
  Geo: ['town', 'postcode'],
}

/**
 * `Str,Geo` gives street, town and postcode, in that order. Unknown names add nothing, and spaces
 * are not trimmed.
 */
export const kindsOfIndexes = (indexes: string) =>
  indexes.split(',').flatMap((index) => KINDS_BY_INDEX[index] ?? [])

function addressOf(place: Place) {
  const { kind, street, number } = place
  // In Taiwan the city is held in `state` and the district in `suburb`, so 桂花街 gets 台北市 as its
  // municipality and 中正區 as the subdivision.
  return {
    streetNumber: number,
    streetName: kind === 'house' || kind === 'street' ? street.street : undefined,
    municipalitySubdivision: street.suburb,
    municipality: street.market === 'TW' ? street.state : street.suburb,
    countrySubdivision: street.state,
    countrySubdivisionCode: street.state,
    postalCode: postCodeOf(place),
    countryCode: street.market,
    country: countryOf(place),
    freeformAddress: describePlace(place).join(', '),
  }
}

/** A house is listed twice, as a point and within its street's range of numbers. */
export function toSearchResults(place: Place) {
  const result = {
    type: TYPES[place.kind],
    id: placeId(place),
    score: 1,
    address: addressOf(place),
    position: { lat: place.geo.latitude, lon: place.geo.longitude },
  }
  // The suffix keeps the two ids of a house distinct.
  return place.kind === 'house'
    ? [result, { ...result, type: 'Address Range', id: `${result.id}-range` }]
    : [result]
}

export function toReverseEntry(place: Place) {
  // Here the position is one string, latitude first, unlike the `lat` and `lon` object of a search
  // result.
  return {
    address: addressOf(place),
    position: `${place.geo.latitude},${place.geo.longitude}`,
    id: placeId(place),
  }
}
