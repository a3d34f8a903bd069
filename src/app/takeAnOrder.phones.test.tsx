import { render, screen, userEvent, waitFor, within } from '@testing-library/react-native'
import { getState } from '#/state/getState'
import { installSandbox } from '#test/installSandbox'
import { webPage } from '#test/webPage'
import { AppWithPersistentStore } from './AppWithPersistentStore'

const PATIENCE = { timeout: 60_000 }

async function press(role: 'button' | 'tab', name: string | RegExp) {
  await userEvent.press(await screen.findByRole(role, { name, disabled: false }, PATIENCE))
}

test('the whole app takes a pickup order from a first launch to the tracker', async () => {
  const sandbox = installSandbox()
  render(<AppWithPersistentStore />)

  await press('button', 'Pick Up')
  await userEvent.paste(await screen.findByRole('searchbox'), 'Harbourside')
  await press('button', /^Harbourside/i)
  await press('button', /Order Now/)

  await press('button', 'Sides')
  const card = await screen.findByTestId('Garlic Bread.menuCard', {}, PATIENCE)
  await userEvent.press(within(card).getByRole('button', { name: 'Add' }))
  await waitFor(() => expect(getState()?.basketReducer.basket.total).toBe(5))

  await press('tab', /^My Order/)
  await press('button', /^Checkout,/)
  await screen.findByRole('heading', { name: 'My Details' }, PATIENCE)
  // On Android the page opens only once its address has passed the load filter.
  await screen.findByTestId('webview-checkout', {}, PATIENCE)

  const checkout = webPage('webview-checkout')
  const [basketId = ''] = sandbox.state.baskets.keys()
  expect(checkout.source().uri).toContain(basketId)

  sandbox.placeOrder(basketId)
  await checkout.post('tracker')

  expect(await screen.findByRole('heading', { name: 'Order Placed' })).toBeOnTheScreen()
  expect(sandbox.state.orders.get(basketId)?.basket).toMatchObject({
    total: 5,
    lines: [{ productCode: 'SIDE.GARLICBREAD', quantity: 1 }],
  })
  expect(getState()?.basketReducer.basket.lines).toEqual([])
  expect(getState()?.lastOrderDetailsReducer.lastOrderId).toBe(basketId)
}, 180_000)
