/*
 * Draws one digit as a single SVG path looked up in a table of ten outlines.
 */
import Svg, { Path } from 'react-native-svg'

/**
 * The index is the digit. Coordinates keep 3 units clear of the 55 by 74 box, so the stroke is not
 * cut off, and inner outlines become holes through the even-odd fill.
 */
const digitGlyphs = [
  'M3 3H52V71H3ZM19 17V57H36V17Z',
  'M9 3H36V57H48V71H8V57H20V17H9Z',
  'M3 3H52V44H19V57H52V71H3V30H36V17H3Z',
  'M3 3H52V71H3V57H36V44H12V30H36V17H3Z',
  'M3 3H19V34H36V3H52V71H36V48H3Z',
  'M3 3H52V17H19V30H52V71H3V57H36V44H3Z',
  'M3 3H52V17H19V30H52V71H3ZM19 44V57H36V44Z',
  'M3 3H52V20L33 71H15L35 17H3Z',
  'M3 3H52V71H3ZM19 17V30H36V17ZM19 44V57H36V44Z',
  'M3 3H52V71H3V57H36V44H3ZM19 17V30H36V17Z',
] as const

type Props = { digit: string; fill: string; stroke: string; width?: number; height?: number }

/** A heavy numeral with square corners. Anything but a digit draws a zero. */
export function DigitGlyph({ digit, fill, stroke, width = 44, height = 73 }: Props) {
  // '7' picks entry 7, while 'x' becomes NaN, finds no entry and falls back.
  const outline = digitGlyphs[Number(digit)] ?? digitGlyphs[0]

  return (
    <Svg width={width} height={height} viewBox="0 0 55 74">
      <Path d={outline} fill={fill} fillRule="evenodd" stroke={stroke} strokeWidth={3} />
    </Svg>
  )
}
