import { Fragment } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { StoredAddressLine } from '#/features/delivery-address/saved-addresses/mapCustomerAddressesToAddressLines'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { DeliveryAddressListItem, type DisplayedLine } from './DeliveryAddressListItem'

export const MAX_RECENT_LINES = 5

type Props = {
  testID: string
  nearby?: DisplayedLine
  recent: readonly StoredAddressLine[]
  onSelectNearby: (line: DisplayedLine) => void
  onSelectRecent: (line: StoredAddressLine) => void
}

/** The addresses that need no typing: where the device is, and those used before. */
export function KnownAddressesCard({ testID, nearby, recent, onSelectNearby, onSelectRecent }: Props) {
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  if (!nearby && recent.length === 0) return null

  const divider = <View style={styles.divider} />
  const header = (text: string) => (
    <Text role="heading" style={styles.header}>
      {text}
    </Text>
  )

  return (
    <View testID={`${testID}.storedAddressListContainer`} style={styles.card}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {nearby && (
          <>
            {header(t('Nearby'))}
            <DeliveryAddressListItem
              testID={`${testID}.currentLocationAddressList`}
              address={nearby}
              onPress={onSelectNearby}
            />
          </>
        )}
        {nearby && recent.length > 0 && divider}
        {recent.length > 0 && header(t('Recent'))}
        {recent.map((line, index) => (
          <Fragment key={`${index}:${line.address}`}>
            {index > 0 && divider}
            <DeliveryAddressListItem
              testID={`${testID}.recentSavedAddressList`}
              address={line}
              hideName
              onPress={onSelectRecent}
            />
          </Fragment>
        ))}
      </ScrollView>
    </View>
  )
}

const useStyles = createUseThemedStyles((theme) => {
  const { colours, fontSizes, spacing } = theme
  return {
    card: { ...cardStyles(theme).shadowContainer, flexShrink: 1, marginTop: spacing.large },
    content: { paddingHorizontal: spacing.large },
    header: {
      ...textStyle(fontSizes.cardTitle, 'semibold').text,
      color: colours.black,
      marginTop: spacing.large,
    },
    divider: { backgroundColor: colours.searchResultsBorder, height: StyleSheet.hairlineWidth },
  }
})
