import { Text, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

export function PinnedAddress({ displayAddress }: { displayAddress?: string }) {
  const styles = useStyles()

  return (
    <View style={styles.row}>
      <StaticSvgIcon name="pinIcon" isUnstyled />
      <Text style={styles.address}>{displayAddress}</Text>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large, paddingVertical: spacing.large },
  address: { ...textStyle(fontSizes.bodyText).text, color: colours.black, flex: 1 },
}))
