/*
 * Makes the pickup search throw while it renders and follows the two ways out of the error view: a
 * manual search where the market has one, and a fresh attempt where it has none.
 */
import { screen } from '@testing-library/react-native'
import noop from 'lodash/noop'
import { Text } from 'react-native'
import { expectRoute, press } from '#test/addressSearch'
import { renderInApp } from '#test/renderInApp'
import { PickupStoreSearchAutocompleteScene } from './PickupStoreSearchAutocompleteScene'

/**
 * Jest lifts `jest.mock` above the imports, and its factory may only use outer variables whose
 * names start with `mock`. The arrow function puts off reading `mockSearch` until the scene
 * renders, when it has been assigned.
 */
const mockSearch = jest.fn()
jest.mock('#/packages/address-feature/pickup/PickupStoreSearchScene', () => ({
  PickupStoreSearchScene: (): unknown => mockSearch(),
}))

function openBrokenSearch(market: string) {
  // React logs what a boundary catches.
  jest.spyOn(console, 'error').mockImplementation(noop)
  mockSearch.mockImplementation(() => {
    throw new Error('No search provider')
  })
  return renderInApp(<PickupStoreSearchAutocompleteScene />, { market, otherRoutes: ['pickup_fallback'] })
}

afterEach(() => jest.mocked(console.error).mockRestore())

test('a search that cannot be drawn offers the manual one', async () => {
  await openBrokenSearch('AU')
  await press('Manual Pickup')

  await expectRoute('pickup_fallback')
})

test('Taiwan, which has no manual search, draws it again', async () => {
  await openBrokenSearch('TW')
  await screen.findByText('Something went wrong')
  // The mock must stop throwing before the press, or the retry would land on the error view again.
  mockSearch.mockImplementation(() => <Text>The search</Text>)
  await press('Try again')

  expect(await screen.findByText('The search')).toBeVisible()
})
