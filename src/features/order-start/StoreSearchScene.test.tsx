import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { StoreQuery } from '#/graphql/generated/types'
import type { SavedStore } from '#/packages/address-feature/core/storeRecord'
import { settings } from '#/platform/settings'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { letThrough } from '#test/letThrough'
import { phone } from '#test/phone'
import { renderHookInApp } from '#test/renderHookInApp'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import { useStoreSearch } from './store-search/useStoreSearch'
import { StoreSearchScene } from './StoreSearchScene'

const type = (text: string) => fireEvent.changeText(screen.getByTestId('searchText'), text)

const remembered = (storeNo: number, saved: boolean): SavedStore => ({
  storeNo,
  saved,
  media: { name: 'An earlier name', displayAddress: '' },
  geo: { latitude: 0, longitude: 0 },
  timeZone: 'Australia/Sydney',
})

test('typing searches once, and the chosen store goes on to the order time', async () => {
  const { store, sandbox } = await renderInApp(<StoreSearchScene />, { otherRoutes: ['timedOrder'] })
  await screen.findByTestId('searchText')
  type('Fer')
  type(' Fernl ')
  fireEvent.press(await screen.findByRole('button', { name: /^Fernleigh/ }))

  expect(sandbox.requests('storeSearch')).toMatchObject([{ variables: { searchString: 'Fernl' } }])
  expect(navigationRef.getCurrentRoute()?.key).toBe('TIMED_ORDER_1002')
  await waitFor(() =>
    expect(store.getState().currentOrderDetailsReducer.basketHeaderData).toMatchObject({
      serviceMethod: 'Pickup',
      storeNo: 1002,
    }),
  )
})

test('remembered stores are refreshed, and give way to a search', async () => {
  const stores = [1001, 1008, 1002].map((storeNo) => remembered(storeNo, storeNo !== 1001))
  const { store } = await renderInApp(<StoreSearchScene />, {
    async prepare(app) {
      await signedInAs()(app)
      app.sandbox.hold('customer')
      app.store.dispatch(rootActions.setSavedStores(stores))
    },
  })
  await screen.findByText('Saved Stores')

  const lines = screen.getAllByText(/^(\w+ Stores|Harbourside|Fernleigh|Old Town)$/)
  expect(lines.flatMap((line) => line.children)).toEqual([
    'Saved Stores',
    'Fernleigh',
    'Other Stores',
    'Harbourside',
  ])
  expect(store.getState().storeReducer.savedStores.map(({ storeNo }) => storeNo)).toEqual([1001, 1008, 1002])

  type('Atlantis')
  await screen.findByText('No stores found for this search term')
  type('')
  expect(screen.getByText('Saved Stores')).toBeOnTheScreen()
})

test('a remembered store waits for the one above it, which is left out but not forgotten if it cannot be loaded', async () => {
  jest.replaceProperty(settings, 'APOLLO_RETRY_ENABLED', false)
  let held = { release: () => {} }
  const { store } = await renderInApp(<StoreSearchScene />, {
    async prepare(app) {
      await signedInAs()(app)
      app.sandbox.hold('customer')
      app.sandbox.edit('store', (data: StoreQuery) => {
        if (data.store?.storeNo === 1003) throw new Error('Closed for good')
      })
      held = app.sandbox.hold('store', { times: 1 })
      const stores = [1003, 1001, 1008].map((storeNo) => remembered(storeNo, false))
      app.store.dispatch(rootActions.setSavedStores(stores))
    },
  })
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)))
  expect(screen.queryByRole('button', { name: /^Harbourside/ })).toBeNull()

  held.release()
  await screen.findByRole('button', { name: /^Harbourside/ })
  const storeNumbers = () => store.getState().storeReducer.savedStores.map(({ storeNo }) => storeNo)
  await waitFor(() => expect(storeNumbers()).toEqual([1003, 1001]))
  expect(screen.queryByRole('button', { name: /^(Millbrook|An earlier name)/ })).toBeNull()
})

test('Enter searches at once, and only once, for a text that is long enough', async () => {
  const { sandbox } = await renderInApp(<StoreSearchScene />)
  const pressEnter = async () => fireEvent(await screen.findByTestId('searchText'), 'submitEditing')
  await pressEnter()
  type('Fe')
  await pressEnter()
  type('Fern')
  await pressEnter()
  await pressEnter()

  expect(sandbox.requests('storeSearch')).toHaveLength(1)
  await screen.findByRole('button', { name: /^Fernleigh/ })
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)))
  expect(sandbox.requests('storeSearch')).toHaveLength(1)
})

test('an emptied field ends a search and the news of its failure', async () => {
  const { sandbox } = await renderInApp(<StoreSearchScene />)
  await screen.findByTestId('searchText')
  const held = sandbox.hold('storeSearch', { times: 1 })
  type('Harb')
  await screen.findByTestId('store-search-pickup-store-loading')
  type('')
  expect(screen.queryByTestId('store-search-pickup-store-loading')).toBeNull()

  sandbox.fail('storeSearch', { error: 'Down' })
  await letThrough(held)
  type('H')
  expect(screen.queryByTestId('search-failed')).toBeNull()
  type('Harbour')
  await screen.findByTestId('search-failed')
  type('')
  type('H')
  expect(screen.queryByTestId('search-failed')).toBeNull()
})

test.each([
  ['en-JP', ' 千代 ', []],
  ['ja-JP', ' 千代 ', ['千代']],
  ['en-TW', '台北', ['台北']],
  ['zh-TW', '中正', ['中正']],
  ['zh-TW', '台', []],
  ['fr-FR', 'L’Orme', ["L'Orme"]],
])('in %s "%s" sends the searches %j', async (language, text, searches) => {
  phone.language = language
  const { result, sandbox } = await renderHookInApp(useStoreSearch, { market: language.slice(-2) })
  act(() => result().query(text))

  await waitFor(() => expect(result().loading).toBe(false))
  const sent = sandbox.requests('storeSearch').map(({ variables }) => variables?.searchString)
  expect(sent).toEqual(searches)
})
