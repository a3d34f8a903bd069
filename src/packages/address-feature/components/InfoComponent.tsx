/*
 * Stacks an icon, a title and a subtitle in a centred column. The icon's look is left entirely to
 * the caller's iconProps, and the test IDs of the parts are built from one prefix, so `info` gives
 * `info-icon`, `info-title` and `info-subtitle`.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'
import { InfoIconComponent, type InfoIconProps } from './InfoIconComponent'

type Props = { iconProps: InfoIconProps; title: string; subtitle?: string; testID: string }

export function InfoComponent({ iconProps, title, subtitle, testID }: Props) {
  const styles = useStyles()
  // The subtitle element is rendered even without a text.
  return (
    <View style={styles.column}>
      <View testID={`${testID}-icon`}>
        <InfoIconComponent {...iconProps} />
      </View>
      <Text testID={`${testID}-title`} style={styles.title}>
        {title}
      </Text>
      <Text testID={`${testID}-subtitle`} style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  column: { alignItems: 'center' },
  title: {
    ...text.label.lg.demi,
    color: colors.content.primary,
    textAlign: 'center',
    marginBottom: size[200],
  },
  subtitle: { ...text.body.md.book, color: colors.content.secondary, textAlign: 'center' },
}))
