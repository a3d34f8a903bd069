/*
 * Offers the ways on from the outage screen, depending on the issue. An upgrade issue gets a
 * single button to the app store. Otherwise there is a button to call, preceded for an app issue
 * or a detour by one to order online, which in a detour also shows a countdown.
 */
import { useTranslation } from 'react-i18next'
import { Button } from '#/packages/ubo-ux'
import { system } from '#/platform/system'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useCountdown } from './useCountdown'
import type { IssueType } from './useIssueType'
import { callVantaros, goToAppStore, goToVantarosWebsite } from './waysOn'

const DETOUR_SECONDS = 5

/** What the customer can do instead of ordering in the app. */
export function OopsActions({ issueType }: { issueType: IssueType }) {
  const { t } = useTranslation(['home', 'validation'])
  const { COUNTRY, WEB_UBO_URL } = useCountryConfig()
  const isDetour = issueType === 'detour'

  // The button and the countdown share this function, so both lead to the same place with the same
  // detour flag.
  const orderOnline = () => void goToVantarosWebsite(WEB_UBO_URL, isDetour)
  // The hook has to run on every render, ahead of the early return below, so isDetour is passed in
  // instead of calling it conditionally.
  const count = useCountdown(DETOUR_SECONDS, isDetour, orderOnline)

  if (issueType === 'upgrade') {
    return (
      <Button
        trackingId="oops-navigate-app_store"
        type="primary"
        size="large"
        label={
          system.os === 'ios'
            ? t('validation:UpdateIos', 'Update in the App Store')
            : t('validation:UpdateAndroid', 'Update on Google Play')
        }
        onPress={() => goToAppStore(COUNTRY)}
      />
    )
  }

  // The online label carries the seconds while the count is above 0, as in "(5)", and is plain
  // after that or without a detour.
  return (
    <>
      {(issueType === 'app' || isDetour) && (
        <Button
          trackingId="oops-navigate-order_online"
          type="primary"
          size="large"
          label={isDetour && count > 0 ? `${t('OrderOnline')} (${count})` : t('OrderOnline')}
          onPress={orderOnline}
        />
      )}
      <Button
        trackingId="oops-navigate-call_vantaros"
        type="secondary"
        size="large"
        label={t('CallVantaros')}
        onPress={() => callVantaros(COUNTRY)}
      />
    </>
  )
}
