import { useState } from 'react'

/** Keeps one store for as long as the customer stays the same. Without a customer there is none. */
export function useCustomerStore<Store>(
  customerId: string | undefined,
  createStore: (customerId: string) => Store,
): Store | undefined {
  const open = () => ({ customerId, store: customerId ? createStore(customerId) : undefined })
  const [kept, setKept] = useState(open)
  if (kept.customerId === customerId) return kept.store

  const next = open()
  setKept(next)
  return next.store
}
