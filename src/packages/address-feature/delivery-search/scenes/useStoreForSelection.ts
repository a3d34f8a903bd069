import useLatestCallback from 'use-latest-callback'
import { useStoreSelect } from '../../contexts/AddressFeatureContext'
import type { Address } from '../../core/address'
import type { StoreRecord } from '../../core/storeRecord'
import type { AwaitPick } from '../deliverySearchTypes'
import { useSelectionFlags } from '../selection/useSelectionFlags'

type Outcomes = { onReady: (address: Address, store?: StoreRecord) => void; onStoreFailed: () => void }

/** Gives the function that loads the store of a deliverable selection, and tells when the order can go on. */
export function useStoreForSelection(awaitPick: AwaitPick, outcomes: Outcomes) {
  const { getStore } = useStoreSelect()
  const { skipsStoreLookup } = useSelectionFlags()
  // The stored addresses, which the order's is added to, can change during the wait.
  const onReady = useLatestCallback(outcomes.onReady)

  return (selection: Address) => {
    if (skipsStoreLookup && selection.deliveryAddressStatus === 'CanDelivery') return onReady(selection)
    if (!selection.deliveryStoreNo) return
    awaitPick(getStore(selection.deliveryStoreNo), (store) =>
      store ? onReady(selection, store) : outcomes.onStoreFailed(),
    )
  }
}
