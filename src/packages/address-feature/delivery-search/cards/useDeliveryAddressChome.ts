/*
 * Loads the chomes of a postcode, and keeps the last answer together with the postcode it was for.
 * Whether it is loading is not stored but derived, by comparing that postcode with the wanted one.
 * Each load takes a turn, so an answer that arrives after a newer load has begun is dropped.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import type { Address, GeoLocation } from '../../core/address'
import { useLatestTurn } from '../../core/useLatestTurn'
import { DeliveryAddressErrorCodes } from '../deliverySearchErrorCodes'
import { useDeliveryAddressSearchChome } from './useDeliveryAddressSearchChome'

export type ChomeOption = {
  storeNo: number
  geoLocation: GeoLocation
  displayAddress: string
  street?: string
}

type Loaded = { postCode?: string; chomeOptions: ChomeOption[]; hasError: boolean }

/**
 * It has no postcode, so going back to it counts as loading for as long as a postcode is wanted.
 */
const NOTHING_LOADED: Loaded = { chomeOptions: [], hasError: false }

/** Only Japan divides a postcode into chomes. Elsewhere the backend would answer with whole streets. */
export const hasChomes = (address: Address | undefined) => address?.countryCode === 'JP'

/** The chomes of a postcode. Emptying the postcode keeps those of the last one. */
export function useDeliveryAddressChome({ postCode }: { postCode?: string }) {
  const [loaded, setLoaded] = useState(NOTHING_LOADED)
  const { getAddressByPostCode } = useDeliveryAddressSearchChome()
  const { reportNoSuggestionsFound } = useReportAutoCompleteDelivery()
  const startTurn = useLatestTurn()

  function load(code: string) {
    const isLatest = startTurn()
    return getAddressByPostCode(code).then(({ addresses = [], errorCode }) => {
      if (!isLatest()) return
      if (addresses.length === 0) reportNoSuggestionsFound(code)
      // The postcode is stored for an empty answer and for one with an error code too, as this is
      // what ends the loading state.
      setLoaded({
        postCode: code,
        chomeOptions: addresses.map(({ storeNo, geolocation, displayAddress = '', rawAddress }) => ({
          storeNo,
          geoLocation: geolocation,
          displayAddress,
          street: rawAddress?.street ?? undefined,
        })),
        hasError: errorCode === DeliveryAddressErrorCodes.ErrorFetchingDeliveryAddress,
      })
    })
  }

  // As an effect event, `load` is no dependency of the effect. Otherwise each draw would bring a
  // new function and start another request.
  const loadFor = useEffectEvent(load)
  useEffect(() => {
    if (postCode) void loadFor(postCode)
  }, [postCode])

  // Loads the same postcode again, which the effect would not do while its dependency is
  // unchanged.
  async function loadChomeOptions() {
    setLoaded(NOTHING_LOADED)
    if (postCode) await load(postCode)
  }

  // With an answer for "1500001" and "1600022" wanted, this is true from the first draw with the
  // new postcode, before the effect has run. An error of the old postcode is held back meanwhile,
  // but its options are still returned.
  const isLoading = !!postCode && loaded.postCode !== postCode
  return {
    chomeOptions: loaded.chomeOptions,
    hasError: loaded.hasError && !isLoading,
    isLoading,
    loadChomeOptions,
  }
}
