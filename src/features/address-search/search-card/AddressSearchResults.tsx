import { useTranslation } from 'react-i18next'
import { Keyboard, ScrollView, Text, View } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { toPascalCase } from '#/packages/address-feature/core/addressText'
import { useFeatureBool } from '#/services/flags/useFeature'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizeScale, textStyle } from '#/theme/typography'
import { AddressSearchButton } from '../errors/AddressSearchButton'
import { useCharacterLimit } from '../errors/useCharacterLimit'
import { PredictionRow } from './PredictionRow'

type Props = {
  testID: string
  type: ServiceMethod
  searchValue?: string
  addresses?: readonly AddressLine[]
  isLoading: boolean
  hasError: boolean
  onSelectAddress: (line: AddressLine) => void
}

export function AddressSearchResults(props: Props) {
  const { testID, type, searchValue, addresses, isLoading, hasError, onSelectAddress } = props
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  const characterLimit = useCharacterLimit()
  const offersFallbackEarly = useFeatureBool('AutoCompleteDeliveryShowFallbackButtonWhenNoResults')

  if (isLoading) return <Spinner testID={testID} style={styles.spinner} />
  if (!searchValue || hasError) return <View testID={testID} />

  const fallbackButton =
    type === 'Delivery' ? (
      <View style={styles.fallback}>
        <AddressSearchButton
          testID={`${testID}.wrongAddress`}
          type="WrongDeliveryAddress"
          searchValue={searchValue}
          secondary
          hideMargin
        />
      </View>
    ) : null

  function select(line: AddressLine) {
    // What follows a pick may appear at the foot of the screen.
    Keyboard.dismiss()
    onSelectAddress(line)
  }

  // Google gives five predictions at most, so there is nothing to virtualise.
  if (addresses)
    return (
      <ScrollView
        testID={`${testID}.flatList`}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={styles.list}
      >
        {addresses.map((line) => (
          <PredictionRow
            key={line.uid}
            listTestID={testID}
            name={line.name}
            label={accessibilityLabelGenerator([line.name, line.address])}
            title={toPascalCase(line.address ?? '')}
            subtitle={line.name}
            icon={line.icon}
            hasTopBorder
            onPress={() => select(line)}
          />
        ))}
        {fallbackButton}
      </ScrollView>
    )

  return (
    <>
      {searchValue.length < characterLimit && (
        <Text testID={`${testID}.keepTyping`} style={styles.hint}>
          {t('AddressSearchLoading')}
        </Text>
      )}
      {offersFallbackEarly && fallbackButton}
    </>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  spinner: { margin: spacing.extraLarge },
  list: { flexGrow: 0, marginTop: spacing.large },
  fallback: { flexDirection: 'row', marginTop: spacing.medium },
  hint: { ...textStyle(fontSizeScale.s).text, color: colours.darkGrey, marginTop: spacing.medium },
}))
