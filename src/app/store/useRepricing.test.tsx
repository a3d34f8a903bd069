import { act, waitFor } from '@testing-library/react-native'
import { setCustomerToken } from '#/services/customer/customerToken'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { aLine } from '#test/orderingRecords'
import { renderWithBasket } from '#test/renderWithBasket'
import { useRepricing } from './useRepricing'

function Subject() {
  useRepricing()
  return null
}

async function renderMiasBasket() {
  const app = await renderWithBasket(<Subject />, {
    lines: [aLine('PIZZA.MARGHERITA', { sizeCode: 'MEDIUM' })],
    otherRoutes: ['payment'],
    async prepare({ sandbox, store }) {
      await setCustomerToken(sandbox.tokenFor('customer-mia'))
      store.dispatch(rootActions.login(undefined, 'customer-mia'))
    },
  })
  const earlierPricings = app.sandbox.requests('validateBasket').length
  const pricedFor = () => app.sandbox.state.baskets.get(app.basket().id)?.customerId
  const countPricings = () => app.sandbox.requests('validateBasket').length - earlierPricings
  return { ...app, pricedFor, countPricings }
}

test('a basket is priced in the name of whoever is signed in, and not again for the same customer', async () => {
  const { store, sandbox, pricedFor, countPricings } = await renderMiasBasket()
  expect(pricedFor()).toBe('customer-mia')
  await act(async () => void store.dispatch(rootActions.migrateLogin('customer-mia')))
  expect(countPricings()).toBe(0)

  await act(async () => void store.dispatch(rootActions.logout.success({})))
  await waitFor(() => expect(pricedFor()).toBeUndefined())

  await act(() => setCustomerToken(sandbox.tokenFor('customer-leo')))
  await act(async () => void store.dispatch(rootActions.login(undefined, 'customer-leo')))
  await waitFor(() => expect(pricedFor()).toBe('customer-leo'))
  expect(countPricings()).toBe(2)
})

test.each([undefined, 'paying'] as const)('an open checkout keeps its price (%s)', async (stage) => {
  const { store, basket, pricedFor, countPricings } = await renderMiasBasket()
  await act(async () => navigate('payment', { stage }))
  await act(async () => void store.dispatch(rootActions.logout.success({})))
  expect([basket().total, countPricings()]).toEqual([14, 0])

  await act(async () => navigationRef.goBack())
  await waitFor(() => expect(pricedFor()).toBeUndefined())
})

test('whoever signs in at the checkout is priced for there, even the customer whose session ran out', async () => {
  const { store, countPricings } = await renderMiasBasket()
  await act(async () => navigate('payment'))
  await act(async () => void store.dispatch(rootActions.clearToken()))
  expect(countPricings()).toBe(0)

  await act(async () => void store.dispatch(rootActions.login(undefined, 'customer-mia')))
  await waitFor(() => expect(countPricings()).toBe(1))
})

test('a menu that goes with a change of details leaves the price to the new start', async () => {
  const { store, basket, countPricings } = await renderMiasBasket()
  await act(async () => void store.dispatch(rootActions.selectServiceMethod({ serviceMethod: 'Delivery' })))
  expect([basket().total, countPricings()]).toEqual([14, 0])
})
