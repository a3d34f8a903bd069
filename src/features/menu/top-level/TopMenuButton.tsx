import { Text, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

// The system's scale applies on top, so the small base size still draws large.
const LARGE_FONTS_BASE_SIZE = 8

type Props = {
  text: string
  /** Drawn at the far end; the text then moves to the start. */
  detail?: string
  onPress: () => void
  testID: string
}

/** One of the full-width buttons above the category tiles. */
export function TopMenuButton({ text, detail, onPress, testID }: Props) {
  const styles = useStyles()

  if (!detail) {
    return (
      <ActionButton
        testID={testID}
        text={text}
        textFontWeight="bold"
        textStyle={styles.text}
        onPress={onPress}
      />
    )
  }
  return (
    <ActionButton testID={testID} onPress={onPress}>
      <View style={styles.row}>
        <Text style={styles.text}>{text}</Text>
        <Text style={styles.text}>{detail}</Text>
      </View>
    </ActionButton>
  )
}

const useStyles = createUseThemedStyles(
  ({ colours, fontSizes, spacing }, _props: object, { largeFonts }) => ({
    row: { alignSelf: 'stretch', flexDirection: 'row', gap: spacing.medium, justifyContent: 'space-between' },
    text: {
      ...textStyle(largeFonts ? LARGE_FONTS_BASE_SIZE : fontSizes.picker, 'bold').text,
      color: colours.white,
      flexShrink: 1,
      textTransform: 'uppercase',
    },
  }),
)
