/*
 * Draws a section's title in the heading style, with the role that lets screen readers announce it
 * as a heading.
 */
import { StyleSheet, Text } from 'react-native'
import { colours } from '#/theme/colours'
import { fontSizes, textStyle } from '#/theme/typography'

type Props = { text: string; testID: string }

export function SectionHeading({ text, testID }: Props) {
  return (
    <Text testID={testID} role="heading" style={styles.heading}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  heading: { ...textStyle(fontSizes.heading, 'semibold').text, color: colours.black, marginTop: 5 },
})
