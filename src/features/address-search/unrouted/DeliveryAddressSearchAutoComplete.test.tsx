/*
 * Runs the address package's search as the app draws it, from the current location, from map pins
 * and from a Japanese postcode. Each test opens the component with its own flags, acts through the
 * shared helpers and checks the route or what is on screen. Google is the address provider in all
 * of them.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { expectRoute, pickPrediction } from '#test/addressSearch'
import { tapMap } from '#test/mapView'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { DeliveryAddressSearchAutoComplete } from './DeliveryAddressSearchAutoComplete'

/**
 * The caller's flags are spread last, so a test could also override the provider flag.
 */
const open = (flags: object, market?: string) =>
  renderInApp(<DeliveryAddressSearchAutoComplete />, {
    market,
    flags: { 'DeliveryAddressSearch-UseGoogleAddressProvider': true, ...flags },
    otherRoutes: ['timedOrder', 'addressSearchResults'],
  })

test('the current location is offered under the empty field and leads to the order time', async () => {
  // Permission and position are set before rendering, so the location can be detected as soon as
  // the component mounts.
  phone.locationPermission = 'granted'
  phone.position = { latitude: -33.871, longitude: 151.205 }
  await open({ 'location-services': true, AutoCompleteCurrentLocation: true })

  fireEvent.press(await screen.findByRole('option', { name: /1 Wattle Street/ }))
  await expectRoute('timedOrder')
})

test('the ways out of the search are offered only from the second pin that finds nothing', async () => {
  await open({
    'DeliveryAddressSearch-MapViewDefaultView': true,
    'DeliveryAddressSearch-ShowActionButtonsOnSecondFail': true,
  })
  await pickPrediction('12 Wattle', /12 Wattle Street/)

  // The first empty pin shows the error without the pickup button; the second, at other
  // coordinates, adds it. Checking both sides proves that failures are counted.
  await tapMap('google-map', { latitude: -25, longitude: 130 })
  await screen.findByText('No Address Found')
  expect(screen.queryByRole('button', { name: 'Pick up instead' })).toBeNull()

  await tapMap('google-map', { latitude: -26, longitude: 131 })
  expect(await screen.findByRole('button', { name: 'Pick up instead' })).toBeVisible()
})

test('a Japanese postcode replaces the search with its chomes, and one of them makes a delivery', async () => {
  const { store } = await open({ 'DeliveryAddressSearch-ShowPreConfirmAddress': true }, 'JP')
  await pickPrediction('100-0001', /100-0001/)

  // `findAllByTestId` rejects when nothing matches, so the later check on `first` merely narrows
  // the type and cannot hide a missing list.
  const [first] = await screen.findAllByTestId(/^chome-list-container\.address-list.*touchable$/)
  expect(screen.queryByRole('searchbox')).toBeNull()
  if (first) fireEvent.press(first)

  await expectRoute('addressSearchResults')
  // The chosen chome travels to the results as a route param, with store 7001 already attached.
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    chome: { uid: 0, additionalData: { storeNo: 7001 } },
  })
  expect(store.getState().currentOrderDetailsReducer.basketHeaderData?.serviceMethod).toBe('Delivery')
})
