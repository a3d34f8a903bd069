/*
 * Asks whether the customer wants push notifications. Either answer is reported, stored as a mark
 * that the screen has been shown, and followed by closing it; accepting also sends the Swrve event
 * that leads to the system's own question. The mark is what useOneTimeRoute reads before it opens
 * a route, so it is set by an answer and not by the screen merely appearing.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { Screen } from '#/components/screen/Screen'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { swrveEvent } from '#/reporting/senders/swrveEvent'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { markOneTimeRouteAsShown } from './oneTimeRoutes'
import { PromptButton } from './PromptButton'

/** @public */
export const PUSH_NOTIFICATION_TITLE = 'PushNotificationRequestTitle'
/** @public */
export const PUSH_NOTIFICATION_REQUEST_BODY_REGULAR = 'PushNotificationRequestBodyRegular'
/** @public */
export const PUSH_NOTIFICATION_REQUEST_BODY_BOLD = 'PushNotificationRequestBodyBold'
/** @public */
export const ACCEPT_PUSH_NOTIFICATION_BUTTON_TEXT = 'AcceptPushNotificationButtonText'
/** @public */
export const DECLINE_PUSH_NOTIFICATION_BUTTON_TEXT = 'DeclinePushNotificationButtonText'

export function RequestNotificationAccess() {
  // Without suspense the screen itself appears at once. The card waits for ready, because its
  // texts have no defaults and would show their bare keys until then.
  const { t, ready } = useTranslation('push-notification-permission', { useSuspense: false })
  const styles = useStyles()
  const navigation = useNavigation()
  const { reportInteraction } = useReportInteract()

  // Both answers end here. Storing the mark is not awaited and its failure is swallowed, so the
  // screen closes in either case.
  function finish() {
    markOneTimeRouteAsShown('allowNotification')
    // Once the screen has lost focus, for example after a quick second press, going back could
    // close the screen beneath it.
    if (navigation.isFocused()) navigation.goBack()
  }

  // The report is not awaited, so a slow sender holds up neither the Swrve event nor the closing.
  function accept() {
    void reportInteraction('Turn On Swrve Notification Clicked')
    // Swrve asks for the system's permission when it hears this event.
    swrveEvent().sendSwrveGenericEvent('user-consented-push-notification')
    // Does not wait for the system's answer. The mark therefore means that this screen was
    // answered, not that notifications were allowed.
    finish()
  }

  // Stores the same mark as accepting does, but sends no consent event.
  function decline() {
    void reportInteraction('No Thanks Swrve Notification Clicked')
    finish()
  }

  return (
    <Screen
      screenName="request-notification-access"
      screenClass="request-notification-access"
      backgroundColor={colours.white}
      style={styles.screen}
    >
      {ready && (
        <View testID="RequestNotificationCard" style={styles.card}>
          <StaticSvgIcon name="notificationIcon" isUnstyled />
          <Text role="heading" style={styles.title}>
            {t(PUSH_NOTIFICATION_TITLE)}
          </Text>
          <Text style={styles.body}>{t(PUSH_NOTIFICATION_REQUEST_BODY_REGULAR)}</Text>
          <Text style={styles.boldBody}>{t(PUSH_NOTIFICATION_REQUEST_BODY_BOLD)}</Text>
          <View style={styles.buttons}>
            <PromptButton
              testID="turn-on-notification.button"
              text={t(ACCEPT_PUSH_NOTIFICATION_BUTTON_TEXT)}
              onPress={accept}
            />
            <PromptButton isPlain text={t(DECLINE_PUSH_NOTIFICATION_BUTTON_TEXT)} onPress={decline} />
          </View>
        </View>
      )}
    </Screen>
  )
}

const useStyles = createUseThemedStyles(({ fontSizes, spacing }) => ({
  screen: { justifyContent: 'flex-end' },
  card: { alignItems: 'center', gap: spacing.extraExtraLarge, padding: spacing.extraExtraLarge },
  title: { ...textStyle(fontSizes.heading, 'bold').text, color: colours.black, textAlign: 'center' },
  body: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  boldBody: { ...textStyle(fontSizes.bodyText, 'bold').text, color: colours.black, textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: spacing.medium, marginTop: spacing.extraExtraLarge },
}))
