import { Children } from 'react'
import type { TextStyle } from 'react-native'
import { useMarkdown, type MarkedStyles } from 'react-native-marked'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { fontFace, fontSizes, type FontWeight } from '#/theme/typography'

type Props = { markdown: string; centred?: boolean; weight?: FontWeight }

function markdownStyles(centred: boolean, weight: FontWeight): MarkedStyles {
  const text: TextStyle = {
    ...fontFace(weight),
    color: colours.disclaimer,
    fontSize: fontSizes.description,
    lineHeight: 18,
    textAlign: centred ? 'center' : 'auto',
  }
  const bold = { ...text, ...fontFace('bold') }

  return {
    text,
    em: text,
    li: text,
    strong: bold,
    link: { ...text, color: colours.hyperlink, fontStyle: 'normal' },
    h1: { ...bold, borderBottomWidth: 0, marginVertical: spacing.small, paddingBottom: 0 },
    paragraph: { alignItems: centred ? 'center' : 'flex-start', paddingVertical: spacing.small },
  }
}

/** One block of small print, in which a heading is only bold. */
export function DisclaimerText({ markdown, centred = false, weight = 'regular' }: Props) {
  const blocks = useMarkdown(markdown, { styles: markdownStyles(centred, weight) })
  return <>{Children.toArray(blocks)}</>
}
