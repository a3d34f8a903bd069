/*
 * Draws the delivery search as a page in the app's test harness and checks what that page causes
 * outside its own content: the status bar style and the reported screen view.
 */
import { screen, waitFor } from '@testing-library/react-native'
import { StatusBar } from 'react-native'
import { renderInApp } from '#test/renderInApp'
import { DeliveryAddressSearchAutocompleteScene } from './DeliveryAddressSearchAutocompleteScene'

test('the search as a page reports its view, under a readable status bar', async () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle')
  const { sandbox } = await renderInApp(<DeliveryAddressSearchAutocompleteScene />, {
    flags: { 'DeliveryAddressSearch-UseGoogleAddressProvider': true },
  })
  await screen.findByRole('searchbox')

  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content')
  const views = () =>
    sandbox.events('UBO.MOBILE.Flow.ScreenView').filter(({ service }) => service === 'new-relic')
  // Counting one service alone keeps copies sent elsewhere from upsetting the expected single
  // view.
  await waitFor(() => expect(views()).toHaveLength(1))
  expect(views()[0]?.properties).toMatchObject({ ScreenName: 'delivery-address-auto-complete' })
})
