/*
 * Lists the languages supported in the configured country as radio rows. Pressing a row passes its
 * code to updateLanguage, and the mark follows the language that the context reports. The scene
 * keeps no choice of its own, so a row is not marked before the context changes.
 */
import { Screen } from '#/components/screen/Screen'
import { ListItem, useTheme } from '#/packages/ubo-ux'
import { getLanguageName } from '#/services/language/getLanguageName'
import { useLanguage } from '#/services/language/LanguageContext'
import { getSupportedLanguages } from '#/services/language/marketLanguages'
import { useCountryConfig } from '#/services/market/ConfigContext'

export function LanguageScene() {
  const { colors } = useTheme()
  const { COUNTRY } = useCountryConfig()
  const { language, updateLanguage } = useLanguage()

  return (
    <Screen backgroundColor={colors.surface.primary}>
      {getSupportedLanguages(COUNTRY).map((code) => (
        <ListItem
          key={code}
          trackingId="language-change"
          label={getLanguageName(code)}
          control="radio"
          checked={code === language}
          hasDivider
          onPress={() => void updateLanguage(code)}
        />
      ))}
    </Screen>
  )
}
