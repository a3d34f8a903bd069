/*
 * Checks where the price of a product comes from as its configuration changes: the menu, the
 * backend, or the menu again when the backend fails. A small component stands for the product
 * screen and asks for a price whenever its line changes. The sandbox plays the backend, and can
 * fail or hold back an answer.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { useEffect, useEffectEvent } from 'react'
import { Text } from 'react-native'
import type { BasketLineData } from '#/ordering/prices/pricingLine'
import { APOLLO_CLIENT } from '#/services/backend/apolloClient'
import { rootActions } from '#/state/rootActions'
import { renderInStartedOrder } from '#test/startedOrder'
import { usePricing } from './usePricing'

const MARGHERITA = {
  type: 'Product',
  code: 'PIZZA.MARGHERITA',
  defaultSize: { code: 'MEDIUM' },
  sizes: [
    { code: 'MEDIUM', price: 14 },
    { code: 'LARGE', price: 18 },
  ],
}
const LARGE = { item: MARGHERITA, sizeCode: 'LARGE' }
const LARGE_STUFFED = { ...LARGE, base: 'STUFFED' }

function Price({ line }: { line: BasketLineData }) {
  const { formattedPrice, getPrice } = usePricing()
  // As an effect event, `getPrice` can be a new function in each render without running the effect
  // again; only a new line asks for a price.
  const update = useEffectEvent(getPrice)
  useEffect(() => update(line), [line])
  return <Text>{formattedPrice}</Text>
}

// The client is shared by the tests. An answer left in its cache would also end the wait in the
// last test before the held answer had arrived.
beforeEach(() => APOLLO_CLIENT.clearStore())

const showPrice = (serviceMethod: 'Pickup' | 'Delivery') =>
  renderInStartedOrder(<Price line={LARGE} />, { serviceMethod })

test('only a customised product is priced by the backend', async () => {
  const { store, sandbox, rerender } = await showPrice('Pickup')
  await screen.findByText('$18.00')
  // Checkout stamps an order for now with the time of the press, which is not what it is for.
  act(() => void store.dispatch(rootActions.setOrderTime({ orderTime: '2026-03-10T02:00:00Z' })))
  rerender(<Price line={LARGE_STUFFED} />)

  await screen.findByText('$21.50')
  // One entry means that the plain large pizza caused no request, and undefined that the time
  // stamped above was not sent.
  expect(sandbox.requests('priceProduct').map(({ variables }) => variables?.orderTime)).toEqual([undefined])
})

// Both rows end at the large size's $18.00, but by different ways: the delivery never asks, while
// the pickup asks, fails and then falls back.
test.each([
  ['Delivery', false],
  ['Pickup', true],
] as const)(
  '%s in Australia, with the backend down, falls back to the size’s menu price',
  async (method, asks) => {
    const { sandbox, rerender } = await showPrice(method)
    sandbox.fail('priceProduct', { error: 'Unavailable' })
    rerender(<Price line={LARGE_STUFFED} />)

    await screen.findByText('$18.00')
    expect(sandbox.requests('priceProduct').length > 0).toBe(asks)
  },
)

test('a late answer does not replace the price of a newer choice', async () => {
  const { sandbox, rerender } = await showPrice('Pickup')
  const answer = sandbox.hold('priceProduct')
  // The stuffed pizza's request is still held when the plain one is priced from the menu, which
  // makes the request outdated.
  rerender(<Price line={LARGE_STUFFED} />)
  rerender(<Price line={LARGE} />)

  answer.release()
  // The answer in the cache proves that it arrived. The extra turn after it lets the pending
  // handlers run, as the old price would still show if the check came too early.
  await waitFor(() => expect(JSON.stringify(APOLLO_CLIENT.extract())).toContain('priceProduct'))
  await act(() => Promise.resolve())
  expect(screen.getByText('$18.00')).toBeVisible()
})
