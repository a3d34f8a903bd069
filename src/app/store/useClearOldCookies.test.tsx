/*
 * Mounts the hook in the app among a few other routes, drives it with session actions and
 * navigation, and counts how often the cookies were cleared. The cases differ in which page is in
 * front when the session ends, and in who signs in before that page is left.
 */
import { act } from '@testing-library/react-native'
import { goBack, navigate } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { useClearOldCookies } from './useClearOldCookies'

const { clearToken, logout, migrateLogin } = rootActions

function Subject() {
  useClearOldCookies()
  return null
}

async function renderFor(customerId?: string) {
  const { store } = await renderInApp(<Subject />, {
    otherRoutes: ['login', 'payment', 'menuTabNavigator'],
    // Without a customer ID nothing is dispatched, and the app starts as a guest's.
    prepare: ({ store }) => customerId && store.dispatch(migrateLogin(customerId)),
  })
  return async (action: Parameters<typeof store.dispatch>[0]) => act(async () => void store.dispatch(action))
}

test("a guest's launch keeps the cookies", async () => {
  await renderFor()
  expect(phone.cookiesCleared).toBe(0)
})

test('a session takes its cookies with it, once', async () => {
  // The launch finds no token for her.
  const dispatch = await renderFor('customer-mia')
  expect(phone.cookiesCleared).toBe(1)

  // No session is left to end, so the count stays at 1.
  await dispatch(clearToken())
  expect(phone.cookiesCleared).toBe(1)

  await dispatch(migrateLogin('customer-leo'))
  // A logout ends a session just as a rejected token does, so the second customer's cookies bring
  // the count from 1 to 2.
  await dispatch(logout.success({}))
  expect(phone.cookiesCleared).toBe(2)
})

test.each(['login', 'payment'] as const)(
  'an open %s page keeps its cookies until it is left',
  async (page) => {
    const dispatch = await renderFor()
    await dispatch(migrateLogin('customer-mia'))
    await act(async () => navigate(page))
    // The session ends while the page still needs its cookies, so the clearing is put off. Going
    // back is a navigation, on which the hook tries again.
    await dispatch(clearToken())
    expect(phone.cookiesCleared).toBe(0)

    await act(async () => goBack())
    expect(phone.cookiesCleared).toBe(1)
  },
)

test('a login page beneath the screen of a link keeps no cookies', async () => {
  const dispatch = await renderFor()
  await dispatch(migrateLogin('customer-mia'))
  await act(async () => navigate('login'))
  // The login page stays in the stack but is no longer the current route. Only a checkout keeps
  // the cookies while covered, so they go as soon as the session ends.
  await act(async () => navigate('menuTabNavigator'))
  await dispatch(clearToken())
  expect(phone.cookiesCleared).toBe(1)
})

test("the next customer's sign-in keeps the cookies that it has brought", async () => {
  const dispatch = await renderFor()
  await dispatch(migrateLogin('customer-mia'))
  await act(async () => navigate('login'))
  await dispatch(clearToken())
  // This sign-in has to cancel the clearing that is still waiting, or going back would delete the
  // new customer's cookies.
  await dispatch(migrateLogin('customer-leo'))
  await act(async () => goBack())
  expect(phone.cookiesCleared).toBe(0)
})
