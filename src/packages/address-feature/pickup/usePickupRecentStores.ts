import sortBy from 'lodash/sortBy'
import { useEffect, useEffectEvent, useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage, useStoreSelect } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { calculateDistanceInMetres } from '../core/calculateDistanceInMetres'
import type { StoreRecord } from '../core/storeRecord'
import type { PickupStoreRow } from './pickupStoreRows'

type Options = { location: GeoLocation | undefined; nearbyStoreNumbers: number[] }

const RECENT_COUNT = 6

function distanceTo({ geo }: StoreRecord, location: GeoLocation | undefined): number {
  if (!location || !geo?.latitude || !geo.longitude) return 0
  return calculateDistanceInMetres(geo.latitude, geo.longitude, location.latitude, location.longitude)
}

/** The stores chosen before, loaded afresh and one at a time: some may have moved or closed since. */
export function usePickupRecentStores({ location, nearbyStoreNumbers }: Options) {
  const { storedPickupStores } = useCustomer()
  const { language } = useLanguage()
  const { getStore } = useStoreSelect()
  const [loaded, setLoaded] = useState<{ language: string; stores: StoreRecord[] }>()

  const walk = useEffectEvent(async (walkLanguage: string, signal: AbortSignal) => {
    const stores: StoreRecord[] = []
    for (const { storeNo } of sortBy(storedPickupStores, ({ lastUsed = 0 }) => -lastUsed)) {
      const store = await getStore(storeNo, undefined, undefined, walkLanguage)
      if (signal.aborted) return
      if (store?.storeNo === storeNo) stores.push(store)
      setLoaded({ language: walkLanguage, stores: [...stores] })
      if (stores.length === RECENT_COUNT) return
    }
  })

  // The account's stores may arrive while the list is showing.
  const storedCount = storedPickupStores.length
  useEffect(() => {
    const walking = new AbortController()
    if (storedCount > 0) void walk(language, walking.signal)
    return () => walking.abort()
  }, [language, storedCount])

  const recentStores = (loaded?.language === language ? loaded.stores : [])
    .filter(({ storeNo }) => !nearbyStoreNumbers.includes(storeNo))
    .map((store): PickupStoreRow => ({
      title: store.media.name,
      subtitle: store.media.displayAddress ?? '',
      distance: distanceTo(store, location),
      storeNo: store.storeNo,
    }))

  return { recentStores }
}
