import type { Step } from './protocol'

const ANY_TEXT = /./

export const press = (name: RegExp, until?: RegExp): Step => ({ kind: 'press', name, until })
export const type = (text: string, until: RegExp): Step => ({ kind: 'type', text, until })

export const LAUNCH: Step = { kind: 'launch', until: /Pick Up/ }

/** From the classic home screen to a pizza in the basket, by the name of each tap. */
export const toFirstProduct = (store: string): Record<string, Step> => ({
  'Pick Up': press(/^Pick Up$/, ANY_TEXT),
  'Typing a store': type(store, new RegExp(store, 'i')),
  'Choosing the store': press(new RegExp(`^${store}`, 'i'), /Order Now/i),
  'Order Now': press(/Order Now/i, /Pizzas/),
  'Opening a category': press(/^Pizzas$/, /\d[.,]\d\d/),
  'Opening a product': press(/Margherita|Pepperoni/, /Crust|Size/i),
  'Adding the product': press(/^Add/i, ANY_TEXT),
})
