/*
 * Builds the rows of the More screen. Each row is either an entry or false when its condition
 * fails, and the last step drops the false ones, so the order in the array is the order on screen.
 * Small helpers make the rows that share a behaviour: legal pages and licences open in the web
 * view scene, while openOutside reports the press and hands the address to openUrl. Terms, privacy
 * and order IDs have no condition, so a market with nothing else enabled gets three rows.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useDebugActionHandler } from '#/features/address-host/useDebugActionHandler'
import type { IconName } from '#/packages/ubo-ux'
import { consentManager } from '#/platform/consent/sdk'
import { system } from '#/platform/system'
import { isOneTrustDisabled } from '#/reporting/consent/isOneTrustDisabled'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useFeatureBool } from '#/services/flags/useFeature'
import { getSupportedLanguages } from '#/services/language/marketLanguages'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { openUrl } from '#/services/outside-links/openUrl'
import { useCurrentOrderDetails } from '#/state/useCurrentOrderDetails'
import { readLicencePage } from './licencePages'

type Entry = { trackingId: string; icon: IconName; label: string; onPress: () => void }

/**
 * Exported so that other code can recognise the debug row by its tracking ID instead of repeating
 * the string.
 */
export const DEBUG_ENTRY = 'more-navigate-debug'

/**
 * Sent along with legal and licence pages alike, so failed loads of either are reported under this
 * one name.
 */
const errorName = 'FailToOpenWebView.MoreScene'

/** The More screen's entries for this market, system and set of flags, top to bottom. */
export function useMoreEntries(): Entry[] {
  // The first namespace is the default, so plain keys are looked up in 'footer' and those from
  // 'more' need the 'more:' prefix.
  const { t } = useTranslation(['footer', 'more'], { useSuspense: false })
  const navigation = useNavigation()
  const { COUNTRY } = useCountryConfig()
  const storeNo = useCurrentOrderDetails().basketHeaderData?.storeNo
  const { reportInteraction } = useReportInteract()
  const hasHealthReport = useFeatureBool('ShowStoreHealthReport')
  const hasLicences = useFeatureBool('NativeAppLicenses')
  const { showDebugButton, onDebugPress } = useDebugActionHandler()

  // The report is started but not awaited, so it does not hold up the opening.
  function openOutside(interaction: string, address: string) {
    void reportInteraction(interaction, address)
    openUrl(address)
  }

  const legalPage = (label: string, addressKey: string) => ({
    label,
    // Translators' tools break long addresses with spaces.
    onPress: () =>
      navigation.navigate('webView', { url: t(addressKey).replace(/\s/g, ''), title: label, errorName }),
  })

  // Returns everything but the tracking ID, which the row adds. 'as const' keeps the icon's
  // literal type; widened to string it would no longer fit IconName.
  const licencePage = (label: string, licences: Parameters<typeof readLicencePage>[0]) => ({
    label,
    icon: 'quick-reference-all' as const,
    // The file is read on the press, not when the list is built.
    onPress: () =>
      void readLicencePage(licences).then((html) => {
        // readLicencePage gives undefined for an empty or unreadable file, and the press then
        // opens nothing.
        if (html) navigation.navigate('webView', { html, title: label, errorName })
      }),
  })

  const entries: (Entry | false)[] = [
    {
      trackingId: 'more-navigate-terms',
      icon: 'contract',
      ...legalPage(t('Terms & Conditions'), 'Terms & Conditions Url'),
    },
    {
      trackingId: 'more-navigate-privacy',
      icon: 'policy',
      ...legalPage(t('Privacy Policy'), 'Privacy Policy Url'),
    },
    !isOneTrustDisabled(COUNTRY) && {
      trackingId: 'more-navigate-cookies',
      icon: 'cookie',
      label: t('Cookie Settings'),
      onPress: () => consentManager.showPreferenceCenterUI(),
    },
    getSupportedLanguages(COUNTRY).length > 1 && {
      trackingId: 'more-navigate-language',
      icon: 'language',
      label: t('Language'),
      // Offered only from two languages up, since with one there is nothing to choose.
      onPress: () => navigation.navigate('language'),
    },
    COUNTRY === 'DE' && {
      trackingId: 'more-navigate-impressum',
      icon: 'contract-edit',
      label: t('LegalTitle'),
      onPress: () => {
        // The address is built from the store number, so without a store in the current order a
        // press does nothing.
        if (storeNo) openOutside('impressum', t('LegalUrl', { storeNo }))
      },
    },
    hasHealthReport && {
      trackingId: 'more-navigate-store_health_report',
      icon: 'health-and-safety',
      label: t('StoreHealthReport'),
      onPress: () => openOutside('storeHealthReport', t('StoreHealthReportUrl')),
    },
    {
      trackingId: 'more-navigate-order_ids',
      icon: 'list-alt',
      label: t('more:Order IDs'),
      onPress: () => navigation.navigate('moreSceneOrderIdsScreen'),
    },
    hasLicences && {
      trackingId: 'more-navigate-library_licenses',
      ...licencePage(t('more:libraryLicenses', 'Open Source Licenses'), 'libraries'),
    },
    hasLicences &&
      system.os === 'ios' && {
        trackingId: 'more-navigate-ios_licenses',
        ...licencePage(t('more:iosLicenses', 'iOS Licenses'), 'ios'),
      },
    hasLicences &&
      system.os === 'android' && {
        trackingId: 'more-navigate-android_licenses',
        ...licencePage(t('more:androidLicenses', 'Android Licenses'), 'android'),
      },
    showDebugButton && {
      trackingId: DEBUG_ENTRY,
      icon: 'bug-report',
      label: 'Debug',
      onPress: onDebugPress,
    },
  ]
  // Removes exactly false, not other empty values, so each condition above has to be a real
  // boolean; an undefined left by && would stay in the list.
  return entries.filter((entry) => entry !== false)
}
