/*
 * Shows the sheet that asks for an app update, with one button that opens the app's store page
 * through useAppUpdate. The back handler answers true and does nothing else, so a back press
 * counts as handled and the sheet stays. Translations load without suspense, which lets the sheet
 * appear at once with its icon and button, while the title and body join when their texts arrive.
 */
import { useTranslation } from 'react-i18next'
import { Text } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { svgIcons } from '#/components/icons/svgIcons'
import { ScreenSheet } from '#/components/screen/ScreenSheet'
import { system } from '#/platform/system'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { useAppUpdate } from './useAppUpdate'

export function ForceUpgradeScene() {
  const { t } = useTranslation('forced-upgrade', { useSuspense: false })
  const styles = useStyles()
  // Only the action is taken from the hook. It still looks up the store's version when the sheet
  // mounts, but the answer has no influence on what is shown here.
  const { onAppUpdate } = useAppUpdate()
  // Empty until the texts have come. The button has default texts, to be of use at once.
  const title = t('forced upgrade title', '')
  const body = t('forced upgrade body', '')

  return (
    <ScreenSheet
      screenName="force-upgrade"
      screenClass="force-upgrade-scene"
      backHandler={() => true}
      containerStyles={styles.sheet}
    >
      {title !== '' && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <svgIcons.forceUpdateIcon />
      {body !== '' && <Text style={styles.body}>{body}</Text>}
      <ActionButton
        testID="select-country-continue"
        text={
          system.os === 'ios'
            ? t('forced upgrade button Apple', 'Update on the App Store')
            : t('forced upgrade button Android', 'Update on Google Play')
        }
        onPress={onAppUpdate}
        containerStyle={styles.button}
      />
    </ScreenSheet>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  sheet: { gap: spacing.extraExtraLarge },
  title: { ...textStyle(fontSizes.heading, 'bold').text, textAlign: 'center' },
  body: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
}))
