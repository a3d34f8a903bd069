/*
 * Explains why the app wants the phone's location and takes the customer's answer, in one of two
 * forms. With a blocked permission it offers the settings or a way out, and otherwise a single
 * button that requests the permission. The actions come from useLocationRequest, which asks the
 * phone, reports the outcome and closes the sheet, and does the same after a return from the
 * settings.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { svgIcons } from '#/components/icons/svgIcons'
import { Sheet } from '#/packages/ubo-ux'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { PromptButton } from './PromptButton'
import { useLocationRequest } from './useLocationRequest'

export function RequestLocationScene() {
  const { t } = useTranslation('request-location', { useSuspense: false })
  const styles = useStyles()
  // The route has to be opened with params, as the permission is read from them without a default.
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'requestLocation'>>>()
  const { requestPermission, openSettings, close } = useLocationRequest()
  // This is the permission as it was when the sheet was opened. A change made in the settings does
  // not swap the buttons; the hook asks the phone again on return and then closes the sheet.
  const isBlocked = params.permission === 'blocked'

  // Going back from the unblocked form does the same as Continue: the phone is asked first, and
  // the sheet closes after its answer. Only the blocked form closes without asking.
  return (
    <Sheet
      trackingId="location_request-view-modal"
      testID="request-location-scene.popup-modal"
      title={t('RequestLocationTitle', 'Share your location')}
      footerType="none"
      onBack={isBlocked ? close : requestPermission}
    >
      <View style={styles.content}>
        <svgIcons.marker />
        <Text style={styles.description}>
          {t(
            'RequestLocationDescription',
            "Allow us to use your device's location to show you nearby stores and local offers.",
          )}
        </Text>
        <View style={styles.buttons}>
          {isBlocked ? (
            <>
              <PromptButton
                testID="request-location-scene.open-settings"
                text={t('RequestLocationOpenSettings', 'Open Settings')}
                onPress={openSettings}
              />
              <PromptButton
                isPlain
                testID="request-location-scene.maybe-later"
                text={t('RequestLocationMaybeLater', 'Maybe Later')}
                onPress={close}
              />
            </>
          ) : (
            <PromptButton
              testID="request-location-scene.yes"
              text={t('RequestLocationContinue', 'Continue')}
              onPress={requestPermission}
            />
          )}
        </View>
      </View>
    </Sheet>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  content: { alignItems: 'center', gap: spacing.extraExtraLarge, padding: spacing.extraExtraLarge },
  description: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: spacing.medium },
}))
