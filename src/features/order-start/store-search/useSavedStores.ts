import noop from 'lodash/noop'
import { useEffect, useState } from 'react'
import { storeQuery } from '#/graphql/generated/documents'
import { requireStore, type SavedStore } from '#/packages/address-feature/core/storeRecord'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectSavedStores } from '#/state/selectors/storeSelectors'
import type { ListedStore } from './settledStores'

async function refresh(entry: SavedStore): Promise<SavedStore> {
  const answer = await fetchQuery(storeQuery, { storeNo: entry.storeNo }, 'cache-first')
  return { ...entry, ...requireStore(answer) }
}

/**
 * The saved and recent stores as they are today, or still awaited. One that takes no online orders is left out, and
 * forgotten unless it is the account's; one that could not be loaded is only left out.
 */
export function useSavedStores(): ListedStore[] {
  const { dispatch, getState } = useAppStore()
  const listed = useAppSelector(selectSavedStores)
  const [before] = useState(listed)
  /** By their place in the list; null for a store that is left out. */
  const [answers, setAnswers] = useState<Record<number, SavedStore | null>>({})

  useEffect(() => {
    const refreshed = before.map(async (entry, place) => {
      const store = await refresh(entry).catch(noop)
      const isOpen = store?.onlineOrderingEnabled
      setAnswers((others) => ({ ...others, [place]: isOpen ? store : null }))
      if (!store) return [entry]
      return isOpen || entry.saved ? [store] : []
    })
    void Promise.all(refreshed).then((kept) => {
      // A store that was picked in the meantime must not be written over.
      if (selectSavedStores(getState()) === before) dispatch(rootActions.setSavedStores(kept.flat()))
    })
  }, [before, dispatch, getState])

  // The account's stores leave the list when the session ends, and the ones that they hid show again.
  return before.flatMap((entry, place) => {
    const store = answers[place] === undefined ? { ...entry, isAwaited: true } : answers[place]
    const entries = listed.filter(({ storeNo, saved }) => storeNo === entry.storeNo && saved === entry.saved)
    if (!store || entries.length === 0) return []
    return [{ ...store, hidden: store.hidden && entries.some(({ hidden }) => hidden) }]
  })
}
