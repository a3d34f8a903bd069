/*
 * Renders the header at several widths, presses each tab and menu item, and compares the press
 * reports with the expected list. This shows which navigation appears where.
 */
import { screen, userEvent } from '@testing-library/react-native'
import { Dimensions } from 'react-native'
import { renderReporting } from '#test/renderReporting'
import { Header } from './Header'

const navigationTo = (label: string) => ({ items: [{ key: label, label }], onSelect: jest.fn() })

const PRIMARY_TAB = 'ui_press site.navigate-primary.select-tab Tab'
const SECONDARY_TAB = 'ui_press site.navigate-secondary.select-tab Tab'
const MENU_ITEM = 'ui_press site.navigate Header'

// Puts the real `Dimensions.get` back, so a faked width can't leak into another test.
afterEach(() => jest.restoreAllMocks())

// 743 and 744 sit on either side of the mobile limit. At 743 the primary tabs stay even without
// the top bar.
test.each([
  [743, true, [PRIMARY_TAB]],
  [743, false, [PRIMARY_TAB]],
  [744, true, [MENU_ITEM, SECONDARY_TAB]],
  [1080, true, [MENU_ITEM, SECONDARY_TAB]],
  [1080, false, [SECONDARY_TAB]],
])('the navigation at width %i, top bar %s', async (width, showTopBar, expected) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 800, scale: 1, fontScale: 1 })
  const reports = renderReporting(
    <Header
      trackingId="site"
      showTopBar={showTopBar}
      primaryNavigationProps={navigationTo('Menu')}
      secondaryNavigationProps={navigationTo('Pizzas')}
    />,
  )
  // Presses run one after another, so the reports keep the order of the elements on screen.
  for (const entry of screen.getAllByRole(/^(tab|menuitem)$/)) await userEvent.press(entry)

  expect(reports).toEqual(expected)
})
