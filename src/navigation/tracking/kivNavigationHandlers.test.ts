import type { NavigationState } from '@react-navigation/native'
import { createKivNavigationStateMiddleware } from './kivNavigationHandlers'

type TestRoute = {
  name: string
  params?: object
  state?: NavigationState
}

function stack(routes: TestRoute[], index = routes.length - 1): NavigationState {
  const keyed = routes.map((route) => ({ key: route.name, ...route }))
  return { key: 'stack', type: 'stack', stale: false, index, routeNames: [], routes: keyed }
}

test.each<[string, TestRoute, string | undefined]>([
  ['a product', { name: 'product', params: { itemCode: 'P1' } }, '/product/P1'],
  ['an edited line', { name: 'editProduct', params: { lineData: { productCode: 'P2' } } }, '/product/P2'],
  ['a line without a code', { name: 'halfAndHalfEdit', params: { lineData: {} } }, '/product'],
  [
    'the focused tab',
    { name: 'tabs', state: stack([{ name: 'storeMenu' }, { name: 'myOrder' }], 0) },
    '/menu',
  ],
  [
    "a screen with its parent's code",
    { name: 'modal', params: { itemCode: 'P3' }, state: stack([{ name: 'halfAndHalf' }]) },
    '/product/P3',
  ],
  ['a web page', { name: 'payment' }, undefined],
  ['an unlisted screen', { name: 'productMenu' }, undefined],
])('%s is reported if it has a location, and its state is saved either way', (_, route, location) => {
  const send = jest.fn()
  const save = jest.fn()
  const state = stack([{ name: 'home' }, route])

  createKivNavigationStateMiddleware(send, save)(state)

  expect(send.mock.calls).toEqual(location ? [[{ type: 'NavigationEvent', location }]] : [])
  expect(save).toHaveBeenCalledWith(state)
})
