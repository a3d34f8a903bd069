/*
 * Shows an address as a row, with a delivery icon in a disc beside the title and subtitle of its
 * structuredAddress. The parts build their test IDs on the one given, so 'confirm-address.info'
 * leads to 'confirm-address.info.title'.
 */
import { Text, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizeScale, textStyle } from '#/theme/typography'

export function AddressInfo({ testID, address }: { testID: string; address: DeliveryAddressRequest }) {
  const styles = useStyles()
  // The empty object leaves both names undefined when the address has no structured part. The
  // title is then not drawn at all, while the subtitle element stays, without text.
  const { title, subtitle } = address.structuredAddress ?? {}

  return (
    <View testID={testID} style={styles.row}>
      <View testID={`${testID}.icon`} style={styles.disc}>
        <StaticSvgIcon
          name="storeDetailsDelivery"
          width={30}
          height={30}
          fill={colours.defaultButtonText}
          isUnstyled
        />
      </View>
      <View style={styles.texts}>
        {Boolean(title) && (
          <Text testID={`${testID}.title`} style={styles.title}>
            {title}
          </Text>
        )}
        <Text testID={`${testID}.subtitle`} style={styles.subtitle}>
          {subtitle}
        </Text>
      </View>
    </View>
  )
}

/**
 * colours is the theme's here and hides the imported constant of that name, which the icon's fill
 * uses.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large, paddingBottom: spacing.large },
  disc: { backgroundColor: colours.delivery, borderRadius: 23, padding: spacing.medium },
  texts: { flex: 1 },
  title: { ...textStyle(fontSizeScale.m, 'semibold').text, color: colours.black },
  subtitle: { ...textStyle(fontSizeScale.m).text, color: colours.black },
}))
