import { useEffect, useEffectEvent, useRef } from 'react'
import { useStoreSelect } from '../../contexts/AddressFeatureContext'
import type { Address } from '../../core/address'
import type { StoreRecord } from '../../core/storeRecord'
import { useSelectionFlags } from '../selection/useSelectionFlags'

type Outcomes = { onReady: (address: Address, store?: StoreRecord) => void; onStoreFailed: () => void }

/** Loads the store of a deliverable selection, and tells when the order can go on. */
export function useStoreForSelection(selection: Address | undefined, { onReady, onStoreFailed }: Outcomes) {
  const { getStore, store, error, isLoading } = useStoreSelect()
  const { skipsStoreLookup } = useSelectionFlags()
  const waiting = useRef<Address>(undefined)
  const needsNoStore = skipsStoreLookup && selection?.deliveryAddressStatus === 'CanDelivery'

  const goOnWith = useEffectEvent((address: Address) => {
    if (needsNoStore) return onReady(address)
    if (!address.deliveryStoreNo) return
    waiting.current = address
    void getStore(address.deliveryStoreNo)
  })
  useEffect(() => {
    if (selection) goOnWith(selection)
  }, [selection])

  const takeAnswer = useEffectEvent(() => {
    const address = waiting.current
    if (!address || isLoading) return
    if (!error && store?.storeNo !== address.deliveryStoreNo) return

    waiting.current = undefined
    if (error) onStoreFailed()
    else onReady(address, store)
  })
  useEffect(() => takeAnswer(), [store, error, isLoading])

  return {
    isGoingOn: needsNoStore || !!selection?.deliveryStoreNo,
    /** For when the customer chooses again: the store on its way is then for an address they no longer want. */
    stopWaiting: () => {
      waiting.current = undefined
    },
  }
}
