import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { fontSizes, textStyle } from '#/theme/typography'
import {
  ROW_TEST_ID,
  TESTID_PREFIX,
  type AddressFieldCode,
  type AddressInputConfig,
  type FieldCheck,
} from './addressForm'
import { DeliveryAddressInput } from './DeliveryAddressInput'
import type { Suggestion } from './displayFormats'
import { styles } from './styles'
import { useSuggestions, type AutoSuggestData, type SuggestionType } from './useSuggestions'

type Props = {
  type: SuggestionType
  config: AddressInputConfig
  value: string
  autoSuggestData: AutoSuggestData
  suggestionFormatter: (suggestion: Suggestion) => string
  onChangeText: (code: AddressFieldCode) => (text: string) => void
  onSelectItem: (code: AddressFieldCode, suggestion: Suggestion) => void
  isFocused: boolean
  onFocus: () => void
  validationFunction?: FieldCheck
  disabled?: boolean
  onSubmitEditing: () => void
}

function textInForm(type: SuggestionType, { name, postCode, suburb }: AutoSuggestData) {
  if (type === 'street') return name
  return postCode && suburb ? `${postCode} ${suburb}` : undefined
}

export function AutoSuggestDeliveryAddress(props: Props) {
  const { type, config, value, autoSuggestData, suggestionFormatter, onChangeText, onSelectItem, isFocused } =
    props
  const { t } = useTranslation('delivery-address')
  const suggestions = useSuggestions(type, value, autoSuggestData)
  const [chosen, setChosen] = useState<Suggestion>()

  const changeText = (code: AddressFieldCode) => (text: string) => {
    if (text && text === textInForm(type, autoSuggestData)) return
    onChangeText(code)(text)
    if (chosen && text !== suggestionFormatter(chosen)) setChosen(undefined)
  }

  function choose(suggestion: Suggestion) {
    Keyboard.dismiss()
    setChosen(suggestion)
    onSelectItem(config.code, suggestion)
  }

  return (
    <View testID={ROW_TEST_ID} style={styles.row}>
      <View style={styles.autoSuggestContainer}>
        <View style={styles.row}>
          <DeliveryAddressInput
            {...config}
            testID={TESTID_PREFIX}
            placeholder={t(config.placeholder)}
            value={value}
            disabled={props.disabled}
            validationFunction={props.validationFunction}
            onChangeText={changeText}
            onFocus={props.onFocus}
            onSubmitEditing={props.onSubmitEditing}
          />
        </View>
        {isFocused && !chosen && suggestions.length > 0 && (
          <ScrollView
            testID={`${TESTID_PREFIX}.flatList.${config.code}`}
            nestedScrollEnabled
            keyboardShouldPersistTaps="always"
            keyboardDismissMode="on-drag"
            style={styles.autoSuggestList}
          >
            {suggestions.map((suggestion, position) => (
              <Touchable
                key={position}
                role="button"
                onPress={() => choose(suggestion)}
                style={[listStyles.row, position > 0 && listStyles.separated]}
              >
                <Text style={listStyles.text}>{suggestionFormatter(suggestion)}</Text>
              </Touchable>
            ))}
          </ScrollView>
        )}
      </View>
    </View>
  )
}

const listStyles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 48, paddingHorizontal: spacing.large },
  separated: { borderTopColor: colours.flatListItemBorderColor, borderTopWidth: StyleSheet.hairlineWidth },
  text: { ...textStyle(fontSizes.picker).text, color: colours.black },
})
