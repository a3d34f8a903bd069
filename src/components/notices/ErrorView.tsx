/*
 * Shows a centred icon, title and explanation from the `error` translations, with a button that
 * calls `resetError`. It keeps no state and does not recover anything itself: the owner of
 * `resetError` decides what happens after the press.
 */
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { ActionButton } from '../buttons/ActionButton'
import { svgIcons } from '../icons/svgIcons'

/** Stands in for whatever has failed to draw. */
export function ErrorView({ resetError }: { resetError: () => void }) {
  const { t } = useTranslation('error')
  const styles = useStyles()

  // The fragment makes the message and the button direct children of the caller's container. In a
  // column with spare height, `flexGrow` on the message takes that height and leaves the button at
  // the bottom; a wrapper without a height of its own would undo this.
  return (
    <>
      <View style={styles.message}>
        <svgIcons.alertErrorIcon />
        <Text role="heading" style={styles.title}>
          {t('error title')}
        </Text>
        <Text style={styles.body}>{t('error body')}</Text>
        <Text style={styles.bottomLine}>{t('error bottom line bold')}</Text>
      </View>
      <ActionButton testID="error-button" text={t('error button')} onPress={resetError} />
    </>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  message: { alignItems: 'center', flexGrow: 1, gap: spacing.extraLarge, justifyContent: 'center' },
  title: { ...textStyle(fontSizes.heading, 'semibold').text, color: colours.black, textAlign: 'center' },
  body: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  bottomLine: { ...textStyle(fontSizes.bodyText, 'bold').text, color: colours.black, textAlign: 'center' },
}))
