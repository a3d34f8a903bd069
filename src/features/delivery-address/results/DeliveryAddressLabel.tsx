/*
 * Draws a box with a house icon and, beside it, a header in capitals above an address.
 */
import { StyleSheet, Text, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { fontSizes, textStyle } from '#/theme/typography'

type Props = { header: string; fullAddress?: string; testID?: string }

/**
 * The test ID is only a prefix for the inner elements, as in
 * "delivery-address-label.icon-container"; the outer view carries none. Without an address the
 * second text is drawn empty.
 */
export function DeliveryAddressLabel({ header, fullAddress, testID = 'delivery-address-label' }: Props) {
  return (
    <View style={styles.label}>
      <View testID={`${testID}.icon-container`}>
        <StaticSvgIcon name="house" isUnstyled />
      </View>
      <View style={styles.texts}>
        <Text testID={`${testID}.address-container.header`} style={styles.header}>
          {header}
        </Text>
        <Text testID={`${testID}.address-container.full-address`} style={styles.address}>
          {fullAddress}
        </Text>
      </View>
    </View>
  )
}

/**
 * React Native does not shrink views by default, so flexShrink is needed for a long address to
 * wrap beside the icon.
 */
const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.large,
    padding: spacing.large,
    backgroundColor: colours.sectionBackground,
    borderRadius: 8,
  },
  texts: { flexShrink: 1 },
  header: { ...textStyle(fontSizes.description, 'bold').text, textTransform: 'uppercase' },
  address: textStyle(16).text,
})
