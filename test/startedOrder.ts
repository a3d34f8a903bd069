import { act, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { storeQuery } from '#/graphql/generated/documents'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from './renderInApp'

type App = Awaited<ReturnType<typeof renderInApp>>
type Store = App['store']
type Order = { serviceMethod?: ServiceMethod; storeNo?: number; time?: string }
type Options = NonNullable<Parameters<typeof renderInApp>[1]> & Order

const HARBOURSIDE = 1001

/** An address that Harbourside delivers to. */
export const WATTLE_STREET: StoredCustomerAddress = {
  customerAddress: {
    streetNo: '12',
    streetName: 'Wattle Street',
    suburb: 'Harbourside',
    state: 'NSW',
    postCode: '2000',
  },
  displayAddress: '12 Wattle Street, Harbourside NSW 2000',
  geo: { latitude: -33.871, longitude: 151.205 },
  storeNo: HARBOURSIDE,
}

/** Takes a mounted app to where the order-time screen finds it: a service method and a loaded store. */
export async function chooseStore(
  store: Store,
  { serviceMethod = 'Pickup', storeNo = HARBOURSIDE }: Order = {},
) {
  await act(async () => {
    store.dispatch(rootActions.selectServiceMethod({ serviceMethod }))
    store.dispatch(
      serviceMethod === 'Delivery'
        ? rootActions.addCustomerAddress({ ...WATTLE_STREET, storeNo })
        : rootActions.selectStore((await fetchQuery(storeQuery, { storeNo })).store),
    )
  })
  await waitFor(() => expect(store.getState().storeReducer.currentStore?.storeNo).toBe(storeNo))
}

/** Starts an order in a mounted app, by default a pickup from Harbourside for now, and awaits its menu. */
export async function startOrderIn(store: Store, order: Order = {}) {
  await chooseStore(store, order)
  act(() => {
    store.dispatch(rootActions.selectOrderTime({ orderTime: order.time ?? null, surchargeNotes: [] }))
    store.dispatch(rootActions.fetchMenu.request())
  })
  await waitFor(() => expect(store.getState().menuReducer.menu).toBeDefined())
}

/**
 * Like `renderInApp`, but the subject is first drawn once an order is started and its menu is loaded.
 * A subject that needs something from that menu can be a function of the app.
 */
export async function renderInStartedOrder(
  subject: ReactNode | ((app: App) => ReactNode),
  options: Options = {},
) {
  const app = await renderInApp(null, options)
  await startOrderIn(app.store, options)
  app.rerender(typeof subject === 'function' ? subject(app) : subject)
  return app
}
