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
  const { onAppUpdate } = useAppUpdate()

  return (
    <ScreenSheet
      screenName="force-upgrade"
      screenClass="force-upgrade-scene"
      backHandler={() => true}
      containerStyles={styles.sheet}
    >
      <Text role="heading" style={styles.title}>
        {t('forced upgrade title', 'Here is a headline')}
      </Text>
      <svgIcons.forceUpdateIcon />
      <Text style={styles.body}>
        {t(
          'forced upgrade body',
          'Here is a block of supporting text that introduces why the next list of brief selling points for upgrading.',
        )}
      </Text>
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
