import noop from 'lodash/noop'
import { createContext, use, useState, type ReactNode } from 'react'
import type { CustomisedProduct } from '#/ordering/product/customisedItem'

type PortionSides = {
  leftItem?: CustomisedProduct
  rightItem?: CustomisedProduct
  setRightItem: (half: CustomisedProduct | undefined) => void
  setLeftItem: (half: CustomisedProduct | undefined) => void
}

const PortionSidesContext = createContext<PortionSides>({ setRightItem: noop, setLeftItem: noop })

/** Holds the two halves of the half-and-half pizza being built. */
export function PortionSidesProvider({ children }: { children: ReactNode }) {
  const [leftItem, setLeftItem] = useState<CustomisedProduct>()
  const [rightItem, setRightItem] = useState<CustomisedProduct>()

  return (
    <PortionSidesContext value={{ leftItem, rightItem, setRightItem, setLeftItem }}>
      {children}
    </PortionSidesContext>
  )
}

export function usePortionSides(): PortionSides {
  return use(PortionSidesContext)
}
