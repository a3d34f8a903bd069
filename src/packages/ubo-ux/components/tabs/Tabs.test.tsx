/*
 * Drives the tab strip with presses and layout events, and checks what it selects, reports and
 * scrolls to. The test renderer does no layout of its own, so `layout` supplies positions and
 * widths by hand.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { renderReporting } from '#test/renderReporting'
import type { TabItem } from './Tab'
import { Tabs } from './Tabs'

const TABS: TabItem[] = [
  { key: 'pizzas', label: 'Pizzas' },
  { key: 'sides', label: 'Sides', badge: { color: 'red' } },
  { key: 'drinks', label: 'Drinks', disabled: true },
]

const layout = (x: number, width: number) => ({ nativeEvent: { layout: { x, y: 0, width, height: 54 } } })

test('enabled tabs report and select, the selected one too', async () => {
  const onSelect = jest.fn()
  const reports = renderReporting(
    <Tabs trackingId="menu" tabs={TABS} selected="pizzas" onSelect={onSelect} />,
  )
  // "Drinks" is disabled, so its press must add nothing to either list.
  for (const name of ['Pizzas', 'Sides, has notification', 'Drinks']) {
    await userEvent.press(screen.getByRole('tab', { name }))
  }

  // "Pizzas" is selected from the start, yet its press still calls `onSelect` and is reported.
  expect(onSelect.mock.calls).toEqual([['pizzas'], ['sides']])
  expect(reports).toEqual(['ui_press menu.select-tab Tab', 'ui_press menu.select-tab Tab'])
})

test('centres a measured tab when it is selected and when the strip changes width', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo')
  const strip = (selected: string) => (
    <Tabs trackingId="menu" tabs={TABS} selected={selected} onSelect={jest.fn()} />
  )
  const resize = (width: number) => fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout(0, width))

  renderReporting(strip('pizzas'))
  fireEvent(screen.getByRole('tab', { name: /Sides/ }), 'layout', layout(300, 100))
  resize(400)
  // Only "Sides" has been measured so far, so there is no position to scroll to for the selected
  // "Pizzas".
  expect(scrollTo).not.toHaveBeenCalled()

  screen.rerender(strip('sides'))
  resize(600)
  // The centre of "Sides" lies at 300 + 100 / 2 = 350. Less half the strip, that gives 350 - 200 =
  // 150 at width 400 and 350 - 300 = 50 at width 600.
  expect(scrollTo.mock.calls).toEqual([[{ x: 150, animated: true }], [{ x: 50, animated: true }]])
})
