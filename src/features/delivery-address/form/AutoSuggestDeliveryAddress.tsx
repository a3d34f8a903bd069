/*
 * Draws an address field that proposes streets or cities while the customer types. The parent owns
 * both the text and the choice: typed text goes up through onChangeText, a pick through
 * onSelectItem, and the choice comes back in autoSuggestData. While a choice stands the list stays
 * closed, and small edits that leave the tidied text alone do not disturb it. A street typed in
 * full is picked without a tap.
 */
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { convertToIgnoreAccents, tidyText } from '#/packages/address-feature/core/addressText'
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
  /** For a text that reads like the last once both are tidied. */
  onShowText: (text: string) => void
  /** `text` is what the field goes on to show. */
  onSelectItem: (code: AddressFieldCode, suggestion: Suggestion, text: string) => void
  isFocused: boolean
  onFocus: () => void
  validationFunction?: FieldCheck
  disabled?: boolean
  onSubmitEditing: () => void
}

const fold = (name = '') => convertToIgnoreAccents(tidyText(name).toLowerCase())

/**
 * The text of the choice that the form holds, or nothing if there is none. A city counts only with
 * both parts: "75011" and "Paris" give "75011 Paris", but a post code alone gives undefined.
 */
function textInForm(type: SuggestionType, { name, postCode, suburb }: AutoSuggestData) {
  if (type === 'street') return name
  return postCode && suburb ? `${postCode} ${suburb}` : undefined
}

export function AutoSuggestDeliveryAddress(props: Props) {
  const { type, config, value, autoSuggestData, suggestionFormatter, onChangeText, onSelectItem, isFocused } =
    props
  const { t } = useTranslation('delivery-address')
  const suggestions = useSuggestions(type, tidyText(value), autoSuggestData)
  const isChosen = Boolean(textInForm(type, autoSuggestData))

  const changeText = (code: AddressFieldCode) => (text: string) => {
    // An added space, say, may change the text but not its tidied form. Sending that through
    // onChangeText would report a new text although the choice still fits.
    const isSameChoice = isChosen && tidyText(text) === tidyText(value)
    if (isSameChoice) props.onShowText(text)
    else onChangeText(code)(text)
  }

  function choose(suggestion: Suggestion) {
    Keyboard.dismiss()
    onSelectItem(config.code, suggestion, suggestionFormatter(suggestion))
  }

  // A street that has been typed to its end needs no pick, unless there are others to pick from.
  const [only, ...others] = suggestions
  // Case and accents are ignored on both sides. With no suggestions and an empty field, both sides
  // fold to the same text and this is true, which is why takeTyped checks that there is a
  // suggestion.
  const isTypedWhole = type === 'street' && others.length === 0 && fold(only?.name) === fold(value)
  // Passes the typed value, not the formatted suggestion, so the text does not change under the
  // customer's fingers. As an effect event it reads the latest suggestion and value without making
  // the effect depend on them.
  const takeTyped = useEffectEvent(() => only && onSelectItem(config.code, only, value))
  useEffect(() => {
    // Stops once the choice has come back from the parent, or the same street would be taken
    // again.
    if (isTypedWhole && !isChosen) takeTyped()
  }, [isTypedWhole, isChosen])

  // The list needs focus, no choice yet and at least one suggestion. Taps persist in it, so the
  // first tap reaches a row while the keyboard is open; choose then closes the keyboard itself.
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
        {isFocused && !isChosen && suggestions.length > 0 && (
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

/**
 * Only rows after the first get the separating line, so the list has no border at its top.
 */
const listStyles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 48, paddingHorizontal: spacing.large },
  separated: { borderTopColor: colours.flatListItemBorderColor, borderTopWidth: StyleSheet.hairlineWidth },
  text: { ...textStyle(fontSizes.picker).text, color: colours.black },
})
