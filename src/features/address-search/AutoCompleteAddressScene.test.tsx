import { act, screen, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { expectRoute, pickPrediction, press, typeSearch } from '#test/addressSearch'
import { cameraMoves, tapMap } from '#test/mapView'
import { renderInApp } from '#test/renderInApp'
import { WATTLE_STREET } from '#test/startedOrder'
import { AutoCompleteAddressScene } from './AutoCompleteAddressScene'

const ON_MAP = { AutoCompleteListMapDeliveryAddress: true, AutoCompleteDeliveryDefaultMapView: true }
const WATTLE = { latitude: -33.871, longitude: 151.205 }
const FARFLUNG = { latitude: -31.95, longitude: 141.46 }

const open = (options?: Parameters<typeof renderInApp>[1]) =>
  renderInApp(<AutoCompleteAddressScene />, { otherRoutes: ['confirmAddress', 'timedOrder'], ...options })

test('an address that was typed over while its store was looked up goes nowhere', async () => {
  const { sandbox, store } = await open()
  const held = sandbox.hold('deliverySearchStore')
  await pickPrediction('12 Wattle', /12 Wattle Street/)
  await waitFor(() => expect(sandbox.requests('deliverySearchStore')).toHaveLength(1))

  await typeSearch('7 Banksia')
  held.release()

  await screen.findByRole('button', { name: /7 Banksia Avenue/ })
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')
  expect(store.getState().customerReducer.searchAddress).toBeUndefined()
})

test('a late answer for an earlier tap does not lend its store to the next one', async () => {
  const { sandbox } = await open({ flags: ON_MAP })
  const held = sandbox.hold('deliverySearchStore', { times: 1 })
  await tapMap('delivery-address-map', WATTLE)
  await waitFor(() => expect(sandbox.requests('deliverySearchStore')).toHaveLength(1))
  await waitFor(() => expect(cameraMoves).toHaveLength(1))

  await tapMap('delivery-address-map', FARFLUNG)
  await screen.findByText("We don't deliver there yet")
  await act(async () => held.release())

  expect(screen.queryByText('Select Address')).toBeNull()
  await waitFor(() => expect(cameraMoves).toHaveLength(2))
})

test.each(['AutoCompleteDeliveryAddressFieldsHidden', 'AutoCompleteDeliveryAddressFieldsDisplayCheckout'])(
  'with %s a found address skips the confirm screen',
  async (flag) => {
    const { store } = await open({ flags: { [flag]: true } })
    await pickPrediction('12 Wattle', /12 Wattle Street/)

    await expectRoute('timedOrder')
    expect(store.getState().customerReducer.searchAddress?.storeNo).toBe(1001)
    expect(store.getState().basketReducer.selectedDeliveryAddress).toMatchObject({
      storeNo: 1001,
      saved: false,
    })
  },
)

test('a recent address goes straight to the order time', async () => {
  const { sandbox } = await open({
    prepare: ({ store }) => store.dispatch(rootActions.addCustomerStoredAddresses([WATTLE_STREET])),
  })
  await press(/12 Wattle Street/i)

  await expectRoute('timedOrder')
  expect(sandbox.requests('deliverySearchStore')).toEqual([])
})

test('Singapore searches only for a whole postcode, and an emptied field keeps what is typed next', async () => {
  const { sandbox } = await open({ market: 'SG' })
  for (const text of ['', '238', '23880a']) await typeSearch(text)
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)))
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('23880a')

  await typeSearch('238801')
  await waitFor(() => expect(sandbox.requests('/google/maps/api/place/autocomplete')).toHaveLength(1))
})
