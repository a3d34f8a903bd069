/*
 * Fills the screen with an explanation of why ordering is not possible, over the market's hero
 * image. The issue type steers everything: the title and description, and whether the customer
 * gets a retry button or the ways on from OopsActions. Being offline is the special case, with its
 * own texts and no close button. Two further buttons, for debugging and for closing, depend on a
 * debug handler and a toggle.
 */
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { staticImages } from '#/components/icons/staticImages'
import { Screen } from '#/components/screen/Screen'
import { useDebugActionHandler } from '#/features/address-host/useDebugActionHandler'
import { Button, ButtonIcon, createUseStyles, useTheme } from '#/packages/ubo-ux'
import { SafeAreaView } from '#/platform/safe-area'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { getToggle } from '#/services/toggles/getToggle'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { OopsActions } from './OopsActions'
import { getOopsDescription, getOopsTitle } from './oopsTexts'
import { useIssueType } from './useIssueType'

export function OopsScreen() {
  // Without a known issue the screen falls back to the general one, so the texts and actions below
  // have a type to work with.
  const issueType = useIssueType() ?? 'all'
  const isOffline = issueType === 'internet'
  // This translator is bound to the offline texts whatever the issue, and the title and
  // description helpers receive it beside the general one.
  const { t: tOffline } = useTranslation('no-internet')
  // Offline, only the texts shipped with the app can be had.
  const { t } = useTranslation(isOffline ? 'no-internet' : 'validation')
  const styles = useStyles()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const { COUNTRY } = useCountryConfig()
  // Pressing retry calls this update of the flags; the screen itself does not navigate away.
  const { update } = useLaunchDarkly()
  const { showDebugButton, onDebugPress } = useDebugActionHandler()

  // Both flags are cleared together, as the close button does not know which of them brought the
  // screen up. It is drawn when the oops-screen toggle is on and the customer is not offline.
  function clearDevToggles() {
    dispatch(rootActions.setOopsAllDevToggle(false))
    dispatch(rootActions.setOopsAppDevToggle(false))
  }

  // The order of the children sets the layers: the image fills the background, and the scrim is
  // drawn over it to carry the text. Screen's own safe area is turned off and a SafeAreaView wraps
  // the content instead, so the insets do not apply to the image. The image's label is empty
  // because it is decoration.
  return (
    <Screen
      screenName="oops"
      screenClass="oops-scene"
      backgroundColor={colors.special.scrimDefault}
      statusBarStyle="light-content"
      safeArea={false}
    >
      <Image
        source={staticImages.hero.image[COUNTRY]}
        accessibilityLabel=""
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <SafeAreaView style={styles.scrim}>
        <View style={styles.frame}>
          <ScrollView contentContainerStyle={styles.content}>
            <Text role="heading" style={styles.title}>
              {getOopsTitle(issueType, t, tOffline)}
            </Text>
            <Text style={styles.description}>{getOopsDescription(issueType, t, tOffline)}</Text>
            {isOffline ? (
              <Button
                trackingId="oops-retry-connection"
                type="primary"
                size="large"
                label={tOffline('NoInternetTryAgainButton')}
                onPress={update}
              />
            ) : (
              <OopsActions issueType={issueType} />
            )}
            {showDebugButton && (
              <Button
                trackingId="oops-navigate-debug"
                type="overlay"
                size="small"
                iconLeft="bug-report"
                label="Open Debug"
                onPress={onDebugPress}
                style={styles.debug}
              />
            )}
          </ScrollView>
          {getToggle('oops-screen') && !isOffline && (
            <ButtonIcon
              trackingId="oops-close"
              icon="close"
              type="secondary"
              size="small"
              accessibilityLabel={t('close', 'Close')}
              onPress={clearDevToggles}
              style={styles.close}
            />
          )}
        </View>
      </SafeAreaView>
    </Screen>
  )
}

/**
 * In content, flexGrow with centring keeps a short text in the middle, while a long one can still
 * grow and scroll. The close button is positioned against frame, outside the ScrollView, so it
 * stays in its corner as the text scrolls.
 */
const useStyles = createUseStyles(({ colors, size, text }) => ({
  scrim: { flex: 1, backgroundColor: colors.special.scrimDefault },
  frame: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: size[400], padding: size[600] },
  title: { ...text.heading.xxl.bold, color: colors.content.primaryInverted, textTransform: 'uppercase' },
  description: { ...text.body.md.book, color: colors.content.primaryInverted, marginBottom: size[400] },
  debug: { alignSelf: 'center' },
  close: { position: 'absolute', top: size[400], right: size[400] },
}))
