/*
 * Renders `Markdown` and checks what `KitRenderer` and the merged styles produce for links and
 * lists.
 */
import { render, screen } from '@testing-library/react-native'
import { Markdown } from './Markdown'

test('a link is named by its words, and a caller’s style adds to the kit’s', () => {
  render(<Markdown value="Read our [policy](https://example.com)." styles={{ link: { color: 'red' } }} />)

  const link = screen.getByRole('link', { name: 'policy' })
  expect(link).toHaveStyle({ color: 'red', fontFamily: 'VantarosText-Book', fontStyle: 'normal' })
  expect(screen.queryByLabelText('Link')).toBeNull()
})

test('bullets are drawn rather than typed, and a numbered list keeps its numbers', () => {
  // The numbered list starts at 3, so finding `3.` shows that the source's number is kept and not
  // restarted at 1.
  render(<Markdown value={'- Addresses\n- Points\n\n3. Confirm'} />)

  expect(screen.getByText('Points')).toBeOnTheScreen()
  expect(screen.queryByText(/•/)).toBeNull()
  expect(screen.getByText('3.')).toBeOnTheScreen()
})
