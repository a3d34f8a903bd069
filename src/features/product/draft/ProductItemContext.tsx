import noop from 'lodash/noop'
import { createContext, use, useState, type ReactNode } from 'react'
import type { PortionMenuItemOld } from '#/ordering/menu/menuRecords'
import type { CustomisedProduct, ProductChanges } from '#/ordering/product/customisedItem'

/** The frame of a half-and-half pizza, with the size, crust and sauce that both halves share. */
export type PortionDraft = PortionMenuItemOld & { changes?: ProductChanges }

type ProductItem = {
  item?: CustomisedProduct
  setItem: (item: CustomisedProduct | undefined) => void
  portionItem?: PortionDraft
  setPortionItem: (item: PortionDraft | undefined) => void
}

const ProductItemContext = createContext<ProductItem>({ setItem: noop, setPortionItem: noop })

/**
 * Holds what is being customised; each choice replaces the record. Every screen has one of its own,
 * because a half can be customised on top of the pizza that it was started from.
 */
export function ProductItemProvider(props: { initialItem?: CustomisedProduct; children: ReactNode }) {
  const [item, setItem] = useState(props.initialItem)
  const [portionItem, setPortionItem] = useState<PortionDraft>()

  return (
    <ProductItemContext value={{ item, setItem, portionItem, setPortionItem }}>
      {props.children}
    </ProductItemContext>
  )
}

export function useProductItem(): ProductItem {
  return use(ProductItemContext)
}
