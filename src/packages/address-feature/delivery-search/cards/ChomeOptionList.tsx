/*
 * Shows the chomes it is given as rows under a divider, and hands the pressed one to the caller.
 * It keeps no state: the options, the loading flag and the error flag are props. While loading it
 * draws nothing, and a failed load looks the same as an empty one, with a notice in place of the
 * rows.
 */
import { Text, View } from 'react-native'
import { createUseStyles, Divider, Icon, ListItem, useTheme } from '#/packages/ubo-ux'
import { useTranslation } from '../../contexts/AddressFeatureContext'
import type { ChomeOption } from './useDeliveryAddressChome'

type Props = {
  chomeOptions: ChomeOption[]
  hasError: boolean
  isLoading: boolean
  onSelectChome: (option: ChomeOption) => void
  /**
   * Also the prefix for the rows: with "x", the first row gets "x.option-0".
   */
  testID: string
}

/**
 * The React key of a row. Options may share a store number, so the coordinates are added to tell
 * them apart: store 12 at 35.5, 139.7 gives "12-35.5-139.7".
 */
const identityOf = ({ storeNo, geoLocation }: ChomeOption) =>
  `${storeNo}-${geoLocation.latitude}-${geoLocation.longitude}`

export function ChomeOptionList({ chomeOptions, hasError, isLoading, onSelectChome, testID }: Props) {
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  // This return must stay below the hooks, which have to run in the same order on each draw.
  if (isLoading) return null

  // An error wins over options that are passed along with it. Of three rows, those at index 0 and
  // 1 get a divider and the last does not.
  return (
    <View testID={testID}>
      <Divider label={t('orSelectYourChome', 'Or Select Your Chome')} style={styles.divider} />
      {hasError || chomeOptions.length === 0 ? (
        <NoChomeFound />
      ) : (
        chomeOptions.map((option, index) => (
          <ListItem
            key={identityOf(option)}
            trackingId="chome-select"
            testID={`${testID}.option-${index}`}
            label={option.displayAddress}
            accessibilityLabel={option.displayAddress}
            media="location-on"
            control="navigation"
            hasDivider={index < chomeOptions.length - 1}
            onPress={() => onSelectChome(option)}
          />
        ))
      )}
    </View>
  )
}

/**
 * Its text sends the customer to the field above, so it only makes sense below a form that has
 * one. The icon is hidden from screen readers, as the label says the same.
 */
function NoChomeFound() {
  const { t } = useTranslation('delivery-address')
  const { colors, size } = useTheme()
  const styles = useStyles()

  return (
    <View testID="no-chome-found" style={styles.empty}>
      <Icon name="location-off" size={size[600]} color={colors.content.primary} accessible={false} />
      <Text style={styles.label}>{t('noChomeFoundLabel', 'No Chome Found')}</Text>
      <Text style={styles.text}>
        {t(
          'noChomeFoundText',
          "We couldn't pinpoint a Chome in your Postal Code. Try using the Rest of Address above.",
        )}
      </Text>
    </View>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  divider: { paddingHorizontal: size[400] },
  empty: { alignItems: 'center', gap: size[200], padding: size[400] },
  label: { ...text.label.md.demi, color: colors.content.primary },
  text: { ...text.body.sm.book, color: colors.content.secondary, textAlign: 'center' },
}))
