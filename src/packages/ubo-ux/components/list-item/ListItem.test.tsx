/*
 * Checks what a row exposes to users and assistive technology when it is checkable, loading or
 * disabled.
 */
import { render, screen } from '@testing-library/react-native'
import { baseTheme } from '../../theme/theme'
import { ListItem } from './ListItem'

/**
 * The handler matters: without `onPress` a row counts as disabled.
 */
const row = { trackingId: 'store', testID: 'store', label: 'Mill Lane', onPress: jest.fn() }

test.each(['checkbox', 'radio'] as const)('a %s row is one control that announces its state', (control) => {
  render(<ListItem {...row} control={control} checked />)

  // `getByRole` throws on several matches, so this also fails if the inner control is exposed
  // beside the row.
  expect(screen.getByRole(control, { name: 'Mill Lane' })).toBeChecked()
})

test('a loading row shows nothing of its content and takes no press', () => {
  render(<ListItem {...row} loading />)

  expect(screen.queryByText('Mill Lane')).toBeNull()
  expect(screen.queryByRole('button')).toBeNull()
  // The placeholder row carries no test id either.
  expect(screen.queryByTestId('store')).toBeNull()
})

test('a disabled row is greyed, except for its support text', () => {
  const { content } = baseTheme.colors
  render(<ListItem {...row} supportText="Closed" supportTextColor="negative" disabled />)

  expect(screen.getByText('Mill Lane')).toHaveStyle({ color: content.disabled })
  // The support text keeps its own colour.
  expect(screen.getByText('Closed')).toHaveStyle({ color: content.negative })
})
