import { Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

export type DisplayedLine = AddressLine<{ displayAddress?: string }>

type Props<Line> = { testID: string; address: Line; hideName?: boolean; onPress: (line: Line) => void }

export function DeliveryAddressListItem<Line extends DisplayedLine>(props: Props<Line>) {
  const { testID, address, hideName, onPress } = props
  const { icon, name = '', structuredAddress, additionalData } = address
  const styles = useStyles()
  const kind = icon === 'favourite' ? 'customerSaved.' : ''

  return (
    <Touchable role="button" onPress={() => onPress(address)} style={styles.row}>
      {icon && (
        <StaticSvgIcon name={icon} fill={colours.inputBackground} stroke={colours.vantarosSlate} isUnstyled />
      )}
      <View testID={`${testID}.address.wrapper.${kind}${name.toLowerCase()}`} style={styles.texts}>
        {!hideName && <Text style={styles.name}>{name || structuredAddress?.title}</Text>}
        <Text style={styles.address}>{additionalData?.displayAddress ?? structuredAddress?.subtitle}</Text>
      </View>
    </Touchable>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large, paddingVertical: spacing.large },
  texts: { flex: 1, gap: spacing.small },
  name: { ...textStyle(fontSizes.bodyText, 'semibold').text, color: colours.black },
  address: { ...textStyle(fontSizes.bodyText).text, color: colours.black },
}))
