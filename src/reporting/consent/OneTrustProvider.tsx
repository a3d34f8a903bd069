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

  // A market without the consent manager has nothing to read.
  if (isLoading && isOnline && isOneTrustDisabled(countryCode)) setIsLoading(false)

  useEffect(() => {
    if (!isOnline) return
    dispatch(rootActions.OTWebHandover(BLANK_CONSENT_TEXT))

    if (!isOneTrustDisabled(countryCode)) {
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
      trackingPermission
        .request()
        .then((answer) =>
          setConsents((current) => ({ ...current, AdvertAndSocialMedia: answer === 'granted' })),
        )
        .catch(noop)
    }
  }, [countryCode, dispatch, domainIdentifier, isOnline, language, storageLocation])

  return (
    <ConsentContext value={{ consents, isLoading, isShowingUI }}>
      {children}
      <consentManager.Overlay />
    </ConsentContext>
  )
}
