/*
 * Shares one `expanded` flag and its setter through a React context, so that the components below
 * the provider read and change the same value.
 */
import noop from 'lodash/noop'
import { createContext, use, useState, type PropsWithChildren } from 'react'

type OrderDetailsPill = { expanded: boolean; setExpanded: (expanded: boolean) => void }

/**
 * Outside a provider the pill reads as closed, and `setExpanded` does nothing.
 */
const OrderDetailsPillProviderContext = createContext<OrderDetailsPill>({
  expanded: false,
  setExpanded: noop,
})

/** Every screen's order pill opens and closes together. */
export function OrderDetailsPillProvider({ children }: PropsWithChildren) {
  const [expanded, setExpanded] = useState(false)
  return (
    <OrderDetailsPillProviderContext value={{ expanded, setExpanded }}>
      {children}
    </OrderDetailsPillProviderContext>
  )
}

/** @public */
export const useOrderDetailsPillProvider = () => use(OrderDetailsPillProviderContext)
