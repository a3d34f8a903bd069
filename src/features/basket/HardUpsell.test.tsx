import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { OffersQuery } from '#/graphql/generated/types'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { aLine } from '#test/orderingRecords'
import { phone } from '#test/phone'
import { renderWithBasket } from '#test/renderWithBasket'
import { HardUpsell } from './HardUpsell'

const route = () => navigationRef.getCurrentRoute()?.name
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const choose = async (name: string) =>
  fireEvent.press(await screen.findByRole('checkbox', { name: new RegExp(`^${name}`) }))

/** The upsell also offers its soda in a second size. */
function offerSharingSoda({ offers }: OffersQuery) {
  const items = offers.find(({ offerId }) => offerId === '109')?.items ?? []
  const soda = items.find(({ linkedItem }) => linkedItem?.itemCode === 'DRINK.ORANGE')
  if (soda?.linkedItem)
    items.push({ ...soda, name: 'Sharing Soda', linkedItem: { ...soda.linkedItem, subItemCode: 'SHARE' } })
}

const renderUpsell = () =>
  renderWithBasket(<HardUpsell />, {
    lines: [aLine('SIDE.CHEESYBREAD')],
    otherRoutes: ['payment', 'myOrder'],
    prepare: ({ sandbox }) => sandbox.edit('offers', offerSharingSoda),
  })

test('the chosen tiles are added in their own sizes and order, and even Skip waits for their price', async () => {
  const { sandbox, basket } = await renderUpsell()
  await choose('Sharing Soda')
  await choose('Oven Chips')
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2)
  expect(screen.queryByText('Cheesy Garlic Bread')).toBeNull()

  const validation = sandbox.hold('validateBasket')
  press('Add to My Order')
  press('Skip')
  expect(route()).toBe('subject')

  validation.release()
  await waitFor(() => expect(route()).toBe('payment'))
  expect(basket().lines.slice(1)).toMatchObject([
    { productCode: 'DRINK.ORANGE', sizeCode: 'SHARE' },
    { productCode: 'SIDE.CHIPS' },
  ])
})

test('Skip waits for a basket that is priced anew', async () => {
  const { store, sandbox, priced } = await renderUpsell()
  const validation = sandbox.hold('validateBasket')
  act(() => void store.dispatch(rootActions.validateBasket.request()))
  press('Skip')
  expect(route()).toBe('subject')

  validation.release()
  await priced()
  press('Skip')
  await waitFor(() => expect(route()).toBe('payment'))
})

test('a product that has just sold out leads back to the basket, with a word', async () => {
  const { sandbox, basket } = await renderUpsell()
  for (const store of sandbox.state.data.stores) store.lacks = ['SIDE.CHIPS']
  await choose('Oven Chips')
  await choose('Chocolate Fondant')
  press('Add to My Order')

  await waitFor(() => expect(route()).toBe('myOrder'))
  expect(phone.alerts).toMatchObject([{ message: 'Oven Chips is not available.' }])
  expect(basket().lines.slice(1)).toMatchObject([{ productCode: 'DESSERT.FONDANT' }])
})

test('a failed validation leads back to the basket', async () => {
  const { sandbox } = await renderUpsell()
  sandbox.fail('validateBasket', { error: 'Pricing is down' })
  await choose('Oven Chips')
  press('Add to My Order')

  await waitFor(() => expect(route()).toBe('myOrder'))
})
