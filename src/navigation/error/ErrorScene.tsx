import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { svgIcons } from '#/components/icons/svgIcons'
import { Screen } from '#/components/screen/Screen'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

export function ErrorScene({ resetError }: { resetError: () => void }) {
  const { t } = useTranslation('error')
  const { colours, spacing } = useVantarosTheme()
  const styles = useStyles()

  return (
    <Screen
      screenName="error"
      screenClass="error-scene"
      backgroundColor={colours.backgroundColor}
      padding={spacing.extraExtraLarge}
    >
      <View style={styles.message}>
        <svgIcons.alertErrorIcon />
        <Text role="heading" style={styles.title}>
          {t('error title')}
        </Text>
        <Text style={styles.body}>{t('error body')}</Text>
        <Text style={styles.bottomLine}>{t('error bottom line bold')}</Text>
      </View>
      <ActionButton testID="error-button" text={t('error button')} onPress={resetError} />
    </Screen>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  message: { alignItems: 'center', flex: 1, gap: spacing.extraLarge, justifyContent: 'center' },
  title: { ...textStyle(fontSizes.heading, 'semibold').text, color: colours.black, textAlign: 'center' },
  body: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  bottomLine: { ...textStyle(fontSizes.bodyText, 'bold').text, color: colours.black, textAlign: 'center' },
}))
