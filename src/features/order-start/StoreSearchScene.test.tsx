import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { SavedStore } from '#/packages/address-feature/core/storeRecord'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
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
  const stores = [remembered(1001, false), remembered(1008, false), remembered(1002, true)]
  const { store } = await renderInApp(<StoreSearchScene />, {
    async prepare(app) {
      await signedInAs()(app)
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
  expect(store.getState().storeReducer.savedStores.map(({ storeNo }) => storeNo)).toEqual([1001, 1002])

  type('Atlantis')
  await screen.findByText('No stores found for this search term')
  type('')
  expect(screen.getByText('Saved Stores')).toBeOnTheScreen()
})

test.each([
  ['en-JP', 0],
  ['ja-JP', 1],
])('in %s two characters send %i searches', async (language, count) => {
  phone.language = language
  const { result, sandbox } = await renderHookInApp(useStoreSearch, { market: 'JP' })
  act(() => result().query(' 千代 '))

  await waitFor(() => expect(result().loading).toBe(false))
  expect(sandbox.requests('storeSearch')).toHaveLength(count)
})
