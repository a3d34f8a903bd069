/*
 * Starts the order with an empty subject, fills the basket through the store, and swaps the
 * subject in once a total is there.
 */
import { act, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { rootActions } from '#/state/rootActions'
import { renderInStartedOrder } from './startedOrder'

type Options = Parameters<typeof renderInStartedOrder>[1] & { lines: BasketLine[] }

/** Like `renderInStartedOrder`, with these lines in the basket and priced before the subject is drawn. */
export async function renderWithBasket(subject: ReactNode, { lines, ...options }: Options) {
  const app = await renderInStartedOrder(null, options)
  const basket = () => app.store.getState().basketReducer.basket
  const priced = () => waitFor(() => expect(basket().total).not.toBeNull())

  // One action carries all the lines: two lines `a` and `b` become `[{ add: a }, { add: b }]`.
  act(() => void app.store.dispatch(rootActions.addLinesToBasket(lines.map((add) => ({ add })))))
  await priced()
  app.rerender(subject)
  return { ...app, basket, priced }
}
