/*
 * Runs the order time step in a rendered sheet against a sandbox backend, and checks when it may
 * start an order and at which store. Each test chooses a store before the sheet opens and, where
 * needed, sets the clock or edits the backend's answers. It then acts as the customer would and
 * reads the outcome from the screen, the current scene or the store number in the app's state.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { storeQuery } from '#/graphql/generated/documents'
import type { CalculatePickupOrderingTimesQuery } from '#/graphql/generated/types'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { renderSheet } from '#test/addressPackage'
import { returnAfter } from '#test/returnAfter'
import { chooseStore } from '#test/startedOrder'

afterEach(() => jest.restoreAllMocks())

test('a closed store offers only later times, and starts nothing without one', async () => {
  const { sheet } = await renderSheet('TimedOrder', {
    beforeOpening: ({ store, sandbox }) => {
      sandbox.setClock('2026-12-26T18:00:00+11:00')
      return chooseStore(store, { storeNo: 1003 })
    },
  })
  // This test ID is on the button only once the selects are open, so finding it shows that they
  // opened without a press. The press itself comes with no time chosen.
  fireEvent.press(await screen.findByTestId('start-order-later-button'))

  expect(screen.getByText(/^Closed now/)).toBeOnTheScreen()
  expect(screen.getByText('Sunday 27 December 2026')).toBeOnTheScreen()
  expect(screen.queryByRole('button', { name: 'Now' })).toBeNull()
  expect(sheet.current.currentScene).toBe('TimedOrder')
})

test('a diversion starts no order once the customer has gone back', async () => {
  const { store, sandbox, sheet } = await renderSheet('TimedOrder', {
    prevScenes: ['ServiceMethodSelection'],
    flags: { ServiceMethodOverrides: true },
    beforeOpening: (app) => chooseStore(app.store, { serviceMethod: 'Delivery', storeNo: 1006 }),
  })
  const now = await screen.findByRole('button', { name: 'Now' })
  // Keeps the store's answer back, so that the customer can leave while the start is still waiting
  // for it.
  const storeLoad = sandbox.hold('store')
  fireEvent.press(now)
  await screen.findByRole('progressbar')
  fireEvent.press(screen.getByRole('button', { name: 'back' }))
  // After the release, a store query is awaited as well, which gives the late answer time to take
  // effect before the checks. The order must still be at 1006.
  await act(async () => {
    storeLoad.release()
    await fetchQuery(storeQuery, { storeNo: 1001 })
  })

  expect(sheet.current.currentScene).toBe('ServiceMethodSelection')
  expect(getStoreNumber(store.getState())).toBe(1006)
})

test("a slot whose store failed to load looks it up again, rather than starting at another's", async () => {
  const { store, sandbox, sheet } = await renderSheet('TimedOrder', {
    otherRoutes: ['menuTabNavigator'],
    flags: { DynamicTerritories: true },
    beforeOpening: (app) => {
      app.sandbox.setClock('2026-03-04T18:00:00+11:00')
      // Makes store 1002 the one that serves the first day's slots.
      app.sandbox.edit<CalculatePickupOrderingTimesQuery>('calculatePickupOrderingTimes', (data) => {
        for (const slot of data.calculatePickupOrderingTimes?.dates[0]?.times ?? []) slot.storeNo = 1002
      })
      return chooseStore(app.store)
    },
  })
  // Waits first, as a press on a disabled button would do nothing.
  async function pressStart() {
    await waitFor(() => expect(screen.getByRole('button', { name: 'Pick Up Later' })).toBeEnabled())
    fireEvent.press(screen.getByRole('button', { name: 'Pick Up Later' }))
  }

  sandbox.fail('store', { error: 'Down' })
  await pressStart()
  fireEvent.press(screen.getByRole('combobox', { name: 'Choose Time' }))
  fireEvent.press(await screen.findByRole('button', { name: '7:00 pm' }))
  await waitFor(() => expect(screen.getByRole('button', { name: 'Pick Up Later' })).toBeEnabled())

  // The first press after the recovery only looks the store up, so the sheet stays open; the
  // second starts the order at 1002.
  sandbox.restore('store')
  await pressStart()
  expect(sheet.current.currentScene).toBe('TimedOrder')

  await pressStart()
  await waitFor(() => expect(sheet.current.currentScene).toBeUndefined())
  expect(getStoreNumber(store.getState())).toBe(1002)
})

test('a choice of store ends when the times it was begun with have grown old', async () => {
  const { sheet } = await renderSheet('TimedOrder', {
    flags: { ShowAlternativeDeliveryStores: true },
    beforeOpening: (app) => chooseStore(app.store, { serviceMethod: 'Delivery' }),
  })
  fireEvent.press(await screen.findByRole('button', { name: 'Now' }))
  await screen.findByRole('heading', { name: 'Change Store' })

  // The time away outlasts the five minutes that FreshOrderingTimes allows, so the step is mounted
  // anew: the choice of store is gone, and so is its way back.
  await returnAfter(10)
  expect(await screen.findByRole('button', { name: 'Now' })).toBeOnTheScreen()
  expect(screen.queryByText('Change Store')).toBeNull()
  expect(sheet.current.back).toBeUndefined()
})
