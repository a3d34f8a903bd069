import { Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { suffixedId } from '#/components/testIds'
import { useCopy } from '#/features/account/more/useCopy'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

type Props = { title: string; lines: string[]; testID?: string }

/** A heading over lines, each of which a press copies. */
export function InfoSection({ title, lines, testID }: Props) {
  const styles = useStyles()
  const copy = useCopy()

  return (
    <View style={styles.section}>
      <Text role="heading" testID={testID} style={styles.title}>
        {title}
      </Text>
      {lines.map((line, index) => (
        <Touchable
          key={index}
          role="button"
          testID={suffixedId(testID, `.item-${index}`)}
          onPress={() => copy(line)}
        >
          <Text style={styles.line}>{line}</Text>
        </Touchable>
      ))}
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  section: { paddingHorizontal: spacing.large, paddingTop: spacing.medium },
  title: { ...textStyle(fontSizes.bodyText, 'bold').text, color: colours.black },
  line: {
    ...textStyle(fontSizes.bodyText).text,
    color: colours.darkGrey,
    paddingVertical: spacing.extraSmall,
  },
}))
