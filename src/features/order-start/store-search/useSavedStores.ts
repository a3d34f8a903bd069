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
 * The saved and recent stores as they are today. Those that stopped taking online orders are forgotten; one that could
 * not be loaded is only left out.
 */
export function useSavedStores(): SavedStore[] {
  const { dispatch, getState } = useAppStore()
  const listed = useAppSelector(selectSavedStores)
  const [stores, setStores] = useState<SavedStore[]>([])

  useEffect(() => {
    const before = selectSavedStores(getState())
    void Promise.all(before.map((entry) => refresh(entry).catch(noop))).then((answers) => {
      const loaded = answers.filter((store) => store !== undefined)
      const kept = before.flatMap((entry, index) => {
        const store = answers[index]
        if (!store) return entry
        return store.onlineOrderingEnabled ? store : []
      })
      // A store that was picked in the meantime must not be written over.
      if (selectSavedStores(getState()) === before) dispatch(rootActions.setSavedStores(kept))
      setStores(loaded.filter(({ onlineOrderingEnabled }) => onlineOrderingEnabled))
    })
  }, [dispatch, getState])

  // The account's stores leave the list when the session ends, and the ones that they hid show again.
  return stores.flatMap((store) => {
    const entries = listed.filter(({ storeNo, saved }) => storeNo === store.storeNo && saved === store.saved)
    const hidden = store.hidden && entries.some((entry) => entry.hidden)
    return entries.length > 0 ? [{ ...store, hidden }] : []
  })
}
