/*
 * Renders the toggle, feeds it a track width through a layout event, and checks which labels
 * remain and that the active tab keeps its name.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ServiceToggle } from './ServiceToggle'

const ITEMS = [
  { itemKey: 'pickup', label: 'Pick up', icon: 'store' },
  { itemKey: 'delivery', label: 'Delivery' },
] as const

// Two items need 162 * 2 + 8 = 332, so 331 is one short. "Delivery" has no icon and keeps its
// label either way.
test.each([
  [331, ['Delivery']],
  [332, ['Pick up', 'Delivery']],
])('a track %i wide shows %j, and still names every item', (width, labels) => {
  render(
    <ServiceToggle trackingId="service" testID="service" items={ITEMS} active="pickup" onPress={jest.fn()} />,
  )

  fireEvent(screen.getByTestId('service'), 'layout', { nativeEvent: { layout: { width } } })

  expect(ITEMS.map(({ label }) => label).filter((label) => screen.queryByText(label))).toEqual(labels)
  expect(screen.getByRole('tab', { name: 'Pick up' })).toBeSelected()
})
