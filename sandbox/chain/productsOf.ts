/*
 * Picks the products of one store: either the sample list less what the store lacks, or a menu of
 * a set size made of numbered copies of the pizzas.
 */
import times from 'lodash/times'
import type { Product } from '../data/products'
import type { Store } from '../data/stores'
import type { SandboxState } from '../state'

/** What a store sells. */
export function productsOf({ data }: SandboxState, { generatedMenuSize, lacks = [] }: Store): Product[] {
  if (generatedMenuSize === undefined) return data.products.filter(({ code }) => !lacks.includes(code))

  const pizzas = data.products.filter(({ recipe }) => recipe)
  // With 17 pizzas, a size of 40 takes three batches, which make 51 copies, and the slice cuts
  // them to 40.
  return times(Math.ceil(generatedMenuSize / pizzas.length))
    .flatMap((batch) =>
      pizzas.map((pizza) => ({
        ...pizza,
        code: `${pizza.code}_${batch + 1}`,
        name: `${pizza.name} ${batch + 1}`,
      })),
    )
    .slice(0, generatedMenuSize)
}
