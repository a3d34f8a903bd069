import { Text } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'

/**
 * A centred title, for a host that frames the package's lists itself.
 * @public
 */
export function TitleLabel({ label }: { label: string }) {
  const styles = useStyles()
  return (
    <Text role="heading" style={styles.label}>
      {label}
    </Text>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  label: { ...text.label.lg.demi, color: colors.content.primary, padding: size[400], textAlign: 'center' },
}))
