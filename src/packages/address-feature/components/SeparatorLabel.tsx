/*
 * Renders its label with the heading role, which lets screen readers treat it as one, and with
 * more space above than below to keep it close to what follows.
 */
import { Text } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'

/** The small heading above a list. */
export function SeparatorLabel({ label }: { label: string }) {
  const styles = useStyles()
  return (
    <Text role="heading" style={styles.label}>
      {label}
    </Text>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  label: {
    ...text.label.sm.demi,
    color: colors.content.secondary,
    paddingHorizontal: size[400],
    paddingTop: size[300],
    paddingBottom: size[100],
  },
}))
