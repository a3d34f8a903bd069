/*
 * Walks through the customer's stored pickup stores, most recently used first, loading one at a
 * time until six are loaded or none is left untried. Each finished step, whether it found the
 * store or not, records the number as tried, which gives the next load its new key. The rows are
 * built from the stores loaded so far, minus those already listed as nearby.
 */
import maxBy from 'lodash/maxBy'
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage, useStoreSelect } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { calculateDistanceInMetres } from '../core/calculateDistanceInMetres'
import type { StoreRecord } from '../core/storeRecord'
import { useLoadEffect } from '../core/useLoadEffect'
import type { PickupStoreRow } from './pickupStoreRows'

type Options = { location: GeoLocation | undefined; nearbyStoreNumbers: number[] }
type Walk = { language: string; tried: number[]; stores: StoreRecord[] }

const RECENT_COUNT = 6

/**
 * An unknown position gives 0, and so does a store coordinate of exactly 0.
 */
function distanceTo({ geo }: StoreRecord, location: GeoLocation | undefined): number {
  if (!location || !geo?.latitude || !geo.longitude) return 0
  return calculateDistanceInMetres(geo.latitude, geo.longitude, location.latitude, location.longitude)
}

/** The stores chosen before, loaded afresh and one at a time: some may have moved or closed since. */
export function usePickupRecentStores({ location, nearbyStoreNumbers }: Options) {
  const { storedPickupStores } = useCustomer()
  const { language } = useLanguage()
  const { getStore } = useStoreSelect()
  const [walk, setWalk] = useState<Walk>({ language, tried: [], stores: [] })
  // The stores were loaded in the old language, so a change starts the walk over.
  if (walk.language !== language) setWalk({ language, tried: [], stores: [] })

  const untried = storedPickupStores.filter(({ storeNo }) => !walk.tried.includes(storeNo))
  // An entry without `lastUsed` counts as 0 and is tried after the dated ones.
  const next = walk.stores.length < RECENT_COUNT ? maxBy(untried, ({ lastUsed = 0 }) => lastUsed) : undefined

  function step(store?: StoreRecord) {
    if (!next) return
    // A missing or different store is not kept, yet its number still counts as tried, or the walk
    // would stall on it.
    const stores = store?.storeNo === next.storeNo ? [...walk.stores, store] : walk.stores
    setWalk({ language, tried: [...walk.tried, next.storeNo], stores })
  }
  useLoadEffect(
    `${language}/${next?.storeNo}`,
    () => next && getStore(next.storeNo, undefined, undefined, language),
    step,
    step,
  )

  const recentStores = walk.stores
    .filter(({ storeNo }) => storedPickupStores.some((stored) => stored.storeNo === storeNo))
    .filter(({ storeNo }) => !nearbyStoreNumbers.includes(storeNo))
    .map((store): PickupStoreRow => ({
      title: store.media?.name ?? '',
      subtitle: store.media?.displayAddress ?? '',
      distance: distanceTo(store, location),
      storeNo: store.storeNo,
    }))

  return { recentStores }
}
