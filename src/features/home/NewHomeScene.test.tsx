/*
 * Checks how the order sheet above the new home screen opens, hides and returns as links arrive
 * and other screens cover it. The tracker serves as the covering screen throughout.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { system } from '#/platform/system'
import { goBack, navigate } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { NewHomeScene } from './NewHomeScene'

const renderHome = (deepLinkUrl?: string) =>
  renderInApp(<NewHomeScene />, {
    route: { name: 'home', params: { deepLinkUrl } },
    otherRoutes: ['tracker'],
  })

const pickupButton = () => screen.findByRole('button', { name: 'Pick Up' })
/**
 * `queryByTestId` gives null for a missing sheet instead of throwing, which the checks for its
 * absence rely on.
 */
const sheet = () => screen.queryByTestId('address-search-modal-sheet')
const cover = () => act(() => navigate('tracker', { order: 'order-1' }))

test("a link opens its scene, with the sheet's start behind it", async () => {
  await renderHome('https://example.com/pickup/autocomplete?from=delivery')
  await screen.findByTestId('pickup-autocomplete-search-input')

  fireEvent.press(screen.getByRole('button', { name: 'back' }))
  expect(await pickupButton()).toBeOnTheScreen()
})

test('the sheet makes way for another screen and comes back as it was, but starts over after a link', async () => {
  await renderHome()
  fireEvent.press(await pickupButton())
  await screen.findByRole('searchbox')

  cover()
  await waitFor(() => expect(sheet()).toBeNull())
  act(goBack)
  await screen.findByRole('searchbox')

  // Even a link that matches no scene resets the sheet: the search box gives way to the first
  // step.
  act(() => phone.openLink('https://example.com/nowhere'))
  expect(await pickupButton()).toBeOnTheScreen()
})

test('a sheet that is still waiting to open does not open over the next screen', async () => {
  await renderHome()
  await pickupButton()
  cover()
  jest.replaceProperty(system, 'os', 'ios')
  // Fake timers start only after the screen has settled. Going back begins the wait, covering
  // again should cancel it, and 1000 ms then pass without a sheet.
  jest.useFakeTimers()

  act(goBack)
  cover()
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(sheet()).toBeNull()
  jest.useRealTimers()
})
