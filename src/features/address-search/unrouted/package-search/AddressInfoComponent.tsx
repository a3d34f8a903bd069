/*
 * Shows an address as a pin icon beside its title and subtitle, and renders nothing without an
 * address. The parts derive their test ids from the given one, so "x" yields "x.icon", "x.title"
 * and "x.subtitle".
 */
import { Text, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { Address } from '#/packages/address-feature/core/address'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

export function AddressInfoComponent({ testID, address }: { testID: string; address?: Address }) {
  const styles = useStyles()
  // Comes after useStyles, because hooks have to run in the same order on each render, with or
  // without an address.
  if (!address) return null

  return (
    <View testID={testID} style={styles.row}>
      <View testID={`${testID}.icon`}>
        <StaticSvgIcon name="pinIcon" isUnstyled />
      </View>
      <View style={styles.texts}>
        <Text testID={`${testID}.title`} style={styles.title}>
          {address.displayAddress.title}
        </Text>
        <Text testID={`${testID}.subtitle`} style={styles.subtitle}>
          {address.displayAddress.subtitle}
        </Text>
      </View>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large },
  texts: { flex: 1 },
  title: { ...textStyle(fontSizes.bodyText, 'bold').text, color: colours.black },
  subtitle: { ...textStyle(fontSizes.bodyText).text, color: colours.black },
}))
