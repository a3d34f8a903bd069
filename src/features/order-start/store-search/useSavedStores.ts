import noop from 'lodash/noop'
import { useEffect, useState } from 'react'
import { storeQuery } from '#/graphql/generated/documents'
import { requireStore, type SavedStore } from '#/packages/address-feature/core/storeRecord'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectSavedStores } from '#/state/selectors/storeSelectors'

async function refresh(entry: SavedStore): Promise<SavedStore> {
  const answer = await fetchQuery(storeQuery, { storeNo: entry.storeNo }, 'cache-first')
  return { ...entry, ...requireStore(answer) }
}

/**
 * The saved and recent stores as they are today, each as soon as it has loaded. Those that stopped taking online orders
 * are forgotten; one that could not be loaded is only left out.
 */
export function useSavedStores(): SavedStore[] {
  const { dispatch, getState } = useAppStore()
  const listed = useAppSelector(selectSavedStores)
  /** By their place in the list. */
  const [loaded, setLoaded] = useState<Record<number, SavedStore>>({})

  useEffect(() => {
    const before = selectSavedStores(getState())
    const refreshed = before.map(async (entry, place) => {
      const store = await refresh(entry).catch(noop)
      if (!store) return [entry]
      if (!store.onlineOrderingEnabled) return []
      setLoaded((others) => ({ ...others, [place]: store }))
      return [store]
    })
    void Promise.all(refreshed).then((kept) => {
      // A store that was picked in the meantime must not be written over.
      if (selectSavedStores(getState()) === before) dispatch(rootActions.setSavedStores(kept.flat()))
    })
  }, [dispatch, getState])

  // The account's stores leave the list when the session ends, and the ones that they hid show again.
  return Object.values(loaded).flatMap((store) => {
    const entries = listed.filter(({ storeNo, saved }) => storeNo === store.storeNo && saved === store.saved)
    const hidden = store.hidden && entries.some((entry) => entry.hidden)
    return entries.length > 0 ? [{ ...store, hidden }] : []
  })
}
