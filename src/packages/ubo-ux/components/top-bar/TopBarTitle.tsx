import { Text, type TextProps } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

export function TopBarTitle({ style, ...text }: TextProps) {
  const styles = useStyles()
  return <Text role="heading" {...text} style={[styles.title, style]} />
}

const useStyles = createUseStyles(({ colors, text }) => ({
  title: { ...text.label.lg.demi, flex: 1, color: colors.content.primary, textAlign: 'center' },
}))
