import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

type Props = { count: number; style?: StyleProp<ViewStyle>; testID?: string }

export function CountBadge({ count, style, testID }: Props) {
  const styles = useStyles()

  return (
    <View testID={testID} style={[styles.badge, style]}>
      <Text style={styles.count}>{count}</Text>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  badge: {
    alignItems: 'center',
    backgroundColor: colours.defaultError,
    borderRadius: 999,
    justifyContent: 'center',
    minHeight: 22,
    minWidth: 22,
    paddingHorizontal: spacing.small,
  },
  count: { ...textStyle(12, 'bold').text, color: colours.white },
}))
