/*
 * Mounts a scene that installs the header through its navigation options, then checks what the
 * header derives: its heading from the methods of the route and the order, and the target of its
 * account button from whether a customer is signed in.
 */
import { useNavigation } from '@react-navigation/native'
import { screen, userEvent } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from '#test/renderInApp'
import { renderSignedIn } from '#test/renderSignedIn'
import { serviceHeader } from './TopBarServiceHeader'

function Scene({ method }: { method?: 'Delivery' | 'Pickup' }) {
  const navigation = useNavigation()
  useLayoutEffect(
    () => navigation.setOptions(serviceHeader('header', 'header', method)),
    [navigation, method],
  )
  return null
}

/**
 * The flag makes the account button appear, and both routes are registered so that either outcome
 * of pressing it has somewhere to go.
 */
const withAccounts = { flags: { customers: true }, otherRoutes: ['login', 'myAccountModal'] }

// The route's method wins over the order's, so Pickup in an order for Delivery is headed "Pickup".
// With neither, the heading falls back to "Pickup".
test.each([
  [undefined, undefined, 'Pickup'],
  [undefined, 'Delivery', 'Delivery'],
  ['Pickup', 'Delivery', 'Pickup'],
] as const)('a route for %s in an order for %s is headed "%s"', async (method, serviceMethod, heading) => {
  await renderInApp(<Scene method={method} />, {
    prepare: ({ store }) =>
      serviceMethod && store.dispatch(rootActions.selectServiceMethod({ serviceMethod })),
  })
  expect(await screen.findByRole('heading', { name: heading })).toBeOnTheScreen()
  // The one button is the way back: no account handler is passed while the customers flag is off.
  expect(screen.getAllByRole('button')).toHaveLength(1)
})

test('the account button asks a guest to log in', async () => {
  await renderInApp(<Scene />, withAccounts)
  await userEvent.press(await screen.findByRole('button', { name: /log ?in/i }))
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'login', params: { initState: 'login' } })
})

test("the account button opens a customer's account", async () => {
  await renderSignedIn(<Scene />, withAccounts)
  await userEvent.press(await screen.findByRole('button', { name: /account|logout/i }))
  expect(navigationRef.getCurrentRoute()?.name).toBe('myAccountModal')
})
