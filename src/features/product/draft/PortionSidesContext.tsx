/*
 * Shares the left and right half of a pizza, with their setters, between the components under one
 * provider. The state lives in the provider, and consumers read it through the hook.
 */
import noop from 'lodash/noop'
import { createContext, use, useState, type ReactNode } from 'react'
import type { CustomisedProduct } from '#/ordering/product/customisedItem'

type PortionSides = {
  leftItem?: CustomisedProduct
  rightItem?: CustomisedProduct
  setRightItem: (half: CustomisedProduct | undefined) => void
  setLeftItem: (half: CustomisedProduct | undefined) => void
}

/**
 * Without a provider above, both halves read as undefined and the setters do nothing instead of
 * throwing.
 */
const PortionSidesContext = createContext<PortionSides>({ setRightItem: noop, setLeftItem: noop })

type Props = { initialLeft?: CustomisedProduct; initialRight?: CustomisedProduct; children: ReactNode }

/** Holds the two halves of the pizza being built. Each half-and-half screen has its own, so none inherits a half. */
export function PortionSidesProvider({ initialLeft, initialRight, children }: Props) {
  // The initial halves count only on the provider's first render; later changes to these props are
  // ignored.
  const [leftItem, setLeftItem] = useState(initialLeft)
  const [rightItem, setRightItem] = useState(initialRight)

  return (
    <PortionSidesContext value={{ leftItem, rightItem, setRightItem, setLeftItem }}>
      {children}
    </PortionSidesContext>
  )
}

export function usePortionSides(): PortionSides {
  return use(PortionSidesContext)
}
