import { useOneTrust } from '#/reporting/consent/ConsentContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useWebViewInitInfo } from './useWebViewInitInfo'
import { WebViewHelper } from './WebViewHelper'

/** The bridge fragment, "#" included. It may hold the access token, so it goes only on the site's addresses. */
export function useWebViewParams(): string {
  const info = useWebViewInitInfo()
  const { consents } = useOneTrust()
  const sharesKivData = useFeatureBool('IsKivVersionThreeEnabled')
  const sharesToken = useFeatureBool('ForgeRockIdentityProvider')
  const sharesOriginalStore = useFeatureBool('ShowAlternativeDeliveryStores')

  return `#${WebViewHelper.encodeURI({
    nativeAppStartupData: info.nativeAppStartupData,
    nativeAppPlatform: info.nativeAppPlatform,
    OTExternalConsent: info.OTExternalConsent,
    nativeAppVersion: info.nativeAppVersion,
    nativeAppLoadedAt: info.nativeAppLoadedAt,
    nativeAppTrackingEnabled: consents.AdvertAndSocialMedia,
    nativeAppLaunchDarklyID: info.nativeAppLaunchDarklyID,
    ...(sharesKivData && { kivData: info.kivData }),
    ...(sharesToken
      ? { nativeAppAuthToken: info.nativeAppAuthToken }
      : { nativeAppLoggedIn: info.nativeAppLoggedIn }),
    ...(sharesOriginalStore && { originalStoreNo: info.originalStore?.storeNo }),
  })}`
}
