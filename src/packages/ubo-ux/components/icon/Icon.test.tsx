/*
 * Checks the glyph table against its list of names, draws a sample of icons in both faces, and
 * makes sure that a decorative icon stays silent.
 */
import { render, screen } from '@testing-library/react-native'
import { Path } from 'react-native-svg'
import glyphNames from './glyphNames.json'
import GLYPHS from './glyphs.generated.json'
import { Icon } from './Icon'

test('the generated table holds exactly the listed glyphs', () => {
  // The comparison includes order, so the table's keys must be sorted too. The copy keeps `sort`
  // from changing the imported list.
  expect(Object.keys(GLYPHS)).toEqual([...glyphNames].sort())
})

test.each(['emergency-home', 'avg-pace', 'id-card', 'featured-seasonal-and-gifts', 'location-pin'] as const)(
  '%s draws in both faces',
  (name) => {
    const outlines = [false, true].map(
      (filled): unknown => render(<Icon name={name} filled={filled} />).UNSAFE_getByType(Path).props.d,
    )

    // Path data has to begin with a move command, so a missing outline fails here.
    expect(outlines).toEqual([expect.stringMatching(/^m/i), expect.stringMatching(/^m/i)])
  },
)

test('a decorative icon exposes no label', () => {
  render(<Icon name="store" accessible={false} accessibilityLabel="Store" />)

  expect(screen.queryByLabelText('Store')).toBeNull()
})
