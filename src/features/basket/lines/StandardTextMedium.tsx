import { StandardText, type StandardTextProps } from '#/components/text/StandardText'
import { colours } from '#/theme/colours'

const BLACK = { color: colours.black }

export function StandardTextMedium({ weight = 'semibold', style = BLACK, ...text }: StandardTextProps) {
  return <StandardText fontSize={15} weight={weight} style={style} {...text} />
}
