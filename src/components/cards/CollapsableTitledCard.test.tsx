/*
 * Checks that the card obeys a changed `startCollapsed` without undoing or repeating what the user
 * did.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { CollapsableTitledCard } from './CollapsableTitledCard'

test('a change of startCollapsed acts only when it disagrees with the card', () => {
  const onToggle = jest.fn()
  const card = (collapsed: boolean) => (
    <CollapsableTitledCard primaryTitle="Size" startCollapsed={collapsed} onToggleExpanded={onToggle} />
  )
  // Calls to expect: the press reports true, the next two redraws report nothing, and the last one
  // folds the card and reports false.
  render(card(true))

  fireEvent.press(screen.getByRole('button', { name: 'Size', expanded: false }))
  screen.rerender(card(true))
  screen.rerender(card(false))
  expect(screen.getByRole('button')).toBeExpanded()

  screen.rerender(card(true))
  expect(screen.getByRole('button')).toBeCollapsed()
  expect(onToggle.mock.calls).toEqual([[true], [false]])
})
