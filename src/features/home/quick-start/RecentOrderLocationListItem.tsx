import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { createUseStyles, Icon, useTheme, type IconName, type Theme } from '#/packages/ubo-ux'

type Props = {
  testID: string
  label: string
  text: string
  onPress: () => void
  media: IconName
  backgroundColor?: keyof Theme['colors']['content']
  containerStyle?: StyleProp<ViewStyle>
}

export function RecentOrderLocationListItem(props: Props) {
  const { testID, label, text, onPress, media, backgroundColor = 'brand', containerStyle } = props
  const { content } = useTheme().colors
  const styles = useStyles()

  return (
    <Touchable
      testID={testID}
      role="button"
      onPress={() => onPress()}
      style={[styles.row, { backgroundColor: content[backgroundColor] }, containerStyle]}
    >
      <Icon name={media} size={24} color={content.primaryInverted} accessible={false} />
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        <Text numberOfLines={2} style={styles.text}>
          {text}
        </Text>
      </View>
      <Icon name="chevron-right" size={24} color={content.primaryInverted} accessible={false} />
    </Touchable>
  )
}

const useStyles = createUseStyles(({ borders, colors, size, text }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: size[300],
    paddingHorizontal: size[400],
    paddingVertical: size[300],
    borderRadius: borders.radius.md,
  },
  texts: { flex: 1 },
  label: { ...text.body.sm.book, color: colors.content.primaryInverted },
  text: { ...text.body.md.demi, color: colors.content.primaryInverted },
}))
