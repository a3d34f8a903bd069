import * as v from 'valibot'
import { platform } from '#/services/application/identity'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useAppSelector } from '#/state/hooks'
import { nativeAppStartUpDataSelector, selectLaunchDarklyID } from '#/state/selectors/applicationSelectors'
import { selectBasketLoadedAt } from '#/state/selectors/basketSelectors'
import { selectOriginalStore } from '#/state/selectors/storeSelectors'
import { readJson } from './readJson'
import { useKivData } from './useKivData'

/** The consent service hands over a line of script; pages want only its value. */
function readConsent(handover: string | null | undefined): unknown {
  const value = (handover ?? '').replace(/^var OTExternalConsent =/, '')
  return readJson(value, v.unknown()) ?? value
}

function useStartupData() {
  const { language } = useLanguage()
  const { analytics, swrve } = useAppSelector(nativeAppStartUpDataSelector)

  return {
    language,
    analytics,
    swrve: { ...swrve, shouldEnablePushNotificationClientId: useFeatureBool('SwrveNotificationsEnabled') },
    features: {
      UniversalAuthentication: useFeatureBool('UniversalAuthentication'),
      UniversalAuthenticationTrackerQuickSignUp: useFeatureBool('UniversalAuthenticationTrackerQuickSignUp'),
      AutoCompleteDeliveryAddress: useFeatureBool('AutoCompleteDeliveryAddress'),
      AutoCompleteDeliveryAddressFieldsDisplayCheckout: useFeatureBool(
        'AutoCompleteDeliveryAddressFieldsDisplayCheckout',
      ),
      'DeliveryAddressSearch-Feature': useFeatureBool('DeliveryAddressSearch-Feature'),
      'DeliveryAddressSearch-ShowAdditionalFieldsCheckout': useFeatureBool(
        'DeliveryAddressSearch-ShowAdditionalFieldsCheckout',
      ),
      AutoCompleteDeliveryAddressFieldsHidden: useFeatureBool('AutoCompleteDeliveryAddressFieldsHidden'),
      ForgeRockIdentityProvider: useFeatureBool('ForgeRockIdentityProvider'),
    },
  }
}

/** Everything that the ordering site's pages may be told about the app and its customer. */
export function useWebViewInitInfo() {
  return {
    nativeAppStartupData: useStartupData(),
    nativeAppPlatform: platform,
    OTExternalConsent: readConsent(useAppSelector((state) => state.applicationReducer.OTWebHandover)),
    nativeAppLoggedIn: useCustomerAuth().isLoggedIn,
    nativeAppAuthToken: useAuthentication().accessToken,
    kivData: useKivData(),
    nativeAppVersion: useAppSelector((state) => state.applicationReducer.version),
    nativeAppLoadedAt: useAppSelector(selectBasketLoadedAt),
    nativeAppLaunchDarklyID: useAppSelector(selectLaunchDarklyID),
    originalStore: useAppSelector(selectOriginalStore),
  }
}
