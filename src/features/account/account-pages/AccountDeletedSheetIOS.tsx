/*
 * Tells a user whose account has just been deleted how to revoke the app's Apple ID access, and
 * offers a way into the settings. The main button runs openSettings and leaves the sheet open, so
 * the steps are still there on return; only the second button calls onClose. The text is Markdown
 * from the translations, with DEFAULT_CONTENT as the fallback.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { createUseStyles, Icon, Markdown, Sheet, useTheme } from '#/packages/ubo-ux'
import { links } from '#/platform/links'
import { reportError } from '#/services/errors/reportError'

const SYSTEM_SETTINGS = 'App-prefs:ROOT'

/**
 * The blank line between the parts is what makes Markdown treat them as separate blocks; with
 * single line breaks the first sentence and the closing one would run into the steps.
 */
const DEFAULT_CONTENT = [
  "If your account was created with Apple ID, you need revoke Vantaro's access. To revoke Vantaro's access to your Apple ID please follow these steps:",
  '1. Open **Settings** on your iPhone.',
  '2. Tap your name at the top > **Apple ID** > **Password & Security**.',
  "3. Tap **Sign in with Apple** > Select **Vantaro's**.",
  '4. Choose **Stop Using Apple ID**.',
  "This removes the Apple ID link so Vantaro's can't access your account's personal information. [Learn more](https://support.apple.com/en-us/HT210426)",
].join('\n\n')

/**
 * Asks first whether the system settings address can be opened and otherwise falls back to
 * links.openSettings. Errors from any of the three calls reach the caller.
 */
async function openSettings() {
  if (await links.canOpen(SYSTEM_SETTINGS)) await links.open(SYSTEM_SETTINGS)
  else await links.openSettings()
}

/** Explains how to unlink Sign in with Apple, which deleting the account does not do. */
export function AccountDeletedSheetIOS({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation('login')
  const { colors, size } = useTheme()
  const styles = useStyles()

  return (
    <Sheet
      trackingId="my_account-delete-modal"
      title={t('AccountDeletedIosTitle', 'Account Successfully Deleted')}
      hasScroll
      footerType="stacked"
      primaryButtonProps={{
        type: 'primary',
        label: t('AccountDeletedIosOpenSettings', 'Open Settings'),
        // The press handler has nobody waiting for its promise, so the catch must sit here;
        // without it a failure would end as an unhandled rejection and go unreported.
        onPress: () =>
          void openSettings().catch((error: unknown) => reportError('Flow.Error.Generic', { error })),
      }}
      secondaryButtonProps={{
        type: 'secondary',
        label: t('AccountDeletedIosDone', 'Done'),
        onPress: onClose,
      }}
    >
      <View style={styles.body}>
        <Icon
          name="manage-accounts"
          filled
          color={colors.fill.brandAlt}
          size={size[1600]}
          accessible={false}
        />
        <View style={styles.text}>
          <Markdown
            value={t('AccountDeletedIosContent', DEFAULT_CONTENT)}
            styles={{ strong: { fontSize: size[400] }, paragraph: styles.paragraph }}
          />
        </View>
      </View>
    </Sheet>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  body: { width: '100%', alignItems: 'center', padding: size[400] },
  text: { alignSelf: 'stretch', marginTop: size[300] },
  // Space above a paragraph would push a step below its number.
  paragraph: { paddingVertical: 0, marginBottom: size[300] },
}))
