/*
 * Shows what a postcode search has brought: a row to press for a found address, or a warning box
 * when there is none. Both are built on the same box style and add their own colours to it.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { svgIcons } from '#/components/icons/svgIcons'
import type { DeliverySearchResult } from '#/ordering/addresses/addressRecords'
import { mapSearchAddressToCustomerAddressRequest } from '#/ordering/addresses/customerAddresses'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { addColorHexAlpha, colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { fontSizes, textStyle } from '#/theme/typography'
import { formatDisplayAddressSG } from '../form/displayFormats'

/**
 * The handler is given the result itself, so a list can use one function for all its rows.
 */
type Props = { testID: string; result: DeliverySearchResult; onPress: (result: DeliverySearchResult) => void }

export function PostcodeResultRow({ testID, result, onPress }: Props) {
  // The result is mapped to a customer address request before it is formatted, as the formatter is
  // fed that shape and not the raw search result.
  return (
    <Touchable
      testID={testID}
      role="button"
      onPress={() => onPress(result)}
      style={[styles.box, styles.result]}
    >
      <svgIcons.searchResultIcon />
      <Text testID={`${testID}.text`} style={styles.text}>
        {formatDisplayAddressSG(mapSearchAddressToCustomerAddressRequest(result))}
      </Text>
    </Touchable>
  )
}

export function NoAddressBox({ testID }: { testID: string }) {
  const { t } = useTranslation('delivery-address')
  const message = t('No Delivery Address found')

  // The spoken and the visible text come from one constant, so a screen reader announces exactly
  // what is shown.
  return (
    <View testID={testID} role="alert" style={[styles.box, styles.warning]}>
      <SpokenMessage texts={[message]} />
      <svgIcons.errorIcon fill={colours.defaultWarning} />
      <Text testID={`${testID}.text`} style={[styles.text, styles.warningText]}>
        {message}
      </Text>
    </View>
  )
}

/**
 * In a style array the later entry wins: warningText has to follow text to replace its black. The
 * flex of text gives it the width left beside the icon, where long addresses wrap.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.large,
    padding: spacing.extraLarge,
    borderRadius: 8,
  },
  result: { backgroundColor: addColorHexAlpha(colours.delivery, 0.1) },
  warning: { borderColor: colours.defaultWarning, borderWidth: 1 },
  text: { ...textStyle(fontSizes.bodyText, 'semibold').text, color: colours.black, flex: 1 },
  warningText: { color: colours.defaultWarning },
})
