import { Text, type TextProps } from 'react-native'
import { textStyle } from '#/theme/typography'

type Props = Omit<TextProps, 'children'> & { text?: string | null; fontSize?: number; lineHeight?: number }

// Splitting on this leaves the marks at the odd positions.
const MARK = /(<sup>.*?<\/sup>)/i
const MARK_SCALE = 0.7

// Nested text cannot leave the baseline on phones, so digits use the raised forms that fonts have of them.
const RAISED_DIGITS = '⁰¹²³⁴⁵⁶⁷⁸⁹'

function drawMark(mark: string, fontSize: number, key: number) {
  const content = mark.replace(/<\/?sup>/gi, '')
  if (/^\d+$/.test(content)) return content.replace(/\d/g, (digit) => RAISED_DIGITS.charAt(Number(digit)))
  return (
    <Text key={key} style={{ fontSize: fontSize * MARK_SCALE }}>
      {content}
    </Text>
  )
}

/** A product description in which `<sup>` tags mark footnotes. */
export function SuperScript({ text, fontSize, lineHeight, style, ...rest }: Props) {
  const font = textStyle(fontSize).text

  return (
    <Text {...rest} style={[font, { lineHeight }, style]}>
      {text?.split(MARK).map((run, index) => (index % 2 === 0 ? run : drawMark(run, font.fontSize, index)))}
    </Text>
  )
}
