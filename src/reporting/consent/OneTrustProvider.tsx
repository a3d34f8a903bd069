/*
 * Keeps the customer's consents, the loading flag and the banner flag in state and gives them to
 * the tree through `ConsentContext`. Once the phone is online, one effect either starts the
 * consent manager, whose listeners write into that state, or, on iOS in a market without it, shows
 * the tracking prompt. The effect's cleanup ends the earlier run whenever country, language or
 * connection changes, so two runs don't write side by side.
 */
import noop from 'lodash/noop'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { consentManager } from '#/platform/consent/sdk'
import { system } from '#/platform/system'
import { trackingPermission } from '#/platform/tracking-permission'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { hasInternetConnectedSelector } from '#/state/selectors/sessionSelectors'
import { ConsentContext, type Consents, NOTHING_GRANTED } from './ConsentContext'
import { isOneTrustDisabled } from './isOneTrustDisabled'
import { startOneTrust } from './startOneTrust'

const BLANK_CONSENT_TEXT = JSON.stringify({
  USPrivacy: '',
  addtlString: null,
  consentedDate: '',
  groups: '',
  tcString: '',
})

function startingConsents(countryCode: string): Consents {
  // 'FR' is not on the list, so it starts with nothing granted; 'AU' starts with the first four
  // granted, and advertising too on Android.
  if (!isOneTrustDisabled(countryCode)) return NOTHING_GRANTED
  return {
    StrictlyNecessary: true,
    Analytic: true,
    Performance: true,
    Functional: true,
    // On iOS this waits for the system's tracking prompt.
    AdvertAndSocialMedia: system.os === 'android',
  }
}

/** Shows the system's tracking prompt. Gives the function that drops an answer which comes too late. */
function askToTrack(onAnswer: (isGranted: boolean) => void) {
  // A promise cannot be cancelled, so this flag makes a late answer harmless. A failed request
  // ends in `noop` and leaves the consents as they were.
  let isWanted = true
  trackingPermission.request().then((answer) => isWanted && onAnswer(answer === 'granted'), noop)
  return () => {
    isWanted = false
  }
}

export function OneTrustProvider({ children }: PropsWithChildren) {
  const config = useCountryConfig()
  const { language } = useLanguage()
  const dispatch = useAppDispatch()
  const isOnline = useAppSelector(hasInternetConnectedSelector) === true

  const { COUNTRY: countryCode, ONE_TRUST_STORAGE_LOCATION: storageLocation } = config
  const domainIdentifier =
    system.os === 'ios' ? config.ONE_TRUST_DOMAIN_IDENTIFIER_IOS : config.ONE_TRUST_DOMAIN_IDENTIFIER_ANDROID

  const [consents, setConsents] = useState(() => startingConsents(countryCode))
  const [isLoading, setIsLoading] = useState(true)
  const [isShowingUI, setIsShowingUI] = useState(false)

  // What a market without a banner takes for granted is no consent in one that has to ask.
  const mustAsk = !isOneTrustDisabled(countryCode)
  const [hadToAsk, setHadToAsk] = useState(mustAsk)
  // Setting state during the render makes React start it over before the children render, so they
  // don't see the old market's grants. An effect would run too late for that.
  if (mustAsk !== hadToAsk) {
    setHadToAsk(mustAsk)
    if (mustAsk) setConsents(NOTHING_GRANTED)
  }

  // A market without the consent manager has nothing to read.
  if (isLoading && isOnline && !mustAsk) setIsLoading(false)

  useEffect(() => {
    if (!isOnline) return
    // Replaces the text left by an earlier run until a new script comes. Without a consent manager
    // the blank text stays.
    dispatch(rootActions.OTWebHandover(BLANK_CONSENT_TEXT))

    if (mustAsk) {
      return startOneTrust(
        { storageLocation, domainIdentifier, language, countryCode },
        {
          onConsents: setConsents,
          onShowingUI: setIsShowingUI,
          onConsentScript: (script) => dispatch(rootActions.OTWebHandover(script)),
          onLoaded: () => setIsLoading(false),
        },
      )
    }

    if (system.os === 'ios') {
      return askToTrack((AdvertAndSocialMedia) =>
        setConsents((current) => ({ ...current, AdvertAndSocialMedia })),
      )
    }
  }, [countryCode, dispatch, domainIdentifier, isOnline, language, mustAsk, storageLocation])

  return (
    <ConsentContext value={{ consents, isLoading, isShowingUI }}>
      {children}
      <consentManager.Overlay />
    </ConsentContext>
  )
}
