/*
 * Lets the customer switch language from a popover list. The button shows the label of the current
 * language, and choosing an entry calls `setLanguage` from the language context.
 */
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage } from '../contexts/AddressFeatureContext'
import { ActionListButton } from './ActionListButton'

const OPTIONS_TEST_ID = 'home-scene.language.options'

export function LanguageSelector() {
  const { language, languages, setLanguage } = useLanguage()
  const { currentCountryCode } = useCustomer()

  // The test id includes language and market: 'en' in AU gives
  // 'home-scene.language.options.option.en-AU'. If no entry matches the current language, none is
  // selected and the button label is empty.
  const items = languages.map(({ label, value }) => ({
    key: value,
    label,
    testID: `${OPTIONS_TEST_ID}.option.${value}-${currentCountryCode}`,
    selected: value === language,
    onSelect: () => setLanguage(value),
  }))

  return (
    <ActionListButton
      button={{
        trackingId: 'home-select-language',
        testID: 'home-scene.language.button',
        size: 'medium',
        iconLeft: 'language',
        label: items.find(({ selected }) => selected)?.label ?? '',
      }}
      popoverTrackingId="language-view-popover"
      list={{ trackingId: 'language-select', testID: OPTIONS_TEST_ID, items }}
    />
  )
}
