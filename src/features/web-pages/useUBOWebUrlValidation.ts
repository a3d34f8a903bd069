import { alerts } from '#/platform/alerts'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { translator } from '#/services/language/translator'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { isOnSite } from './isOnSite'

/** The parts of the ordering site that are made for the app. */
const NativeAppNavigationPaths = [
  '/login',
  '/nativeAppLogin',
  '/nativeAppCreateAccount',
  '/nativeAppProfileCompletion',
  '/nativeAppMyAccount/details',
  '/nativeAppMyAccount/password',
  '/nativeAppMyAccount/payment-details',
  '/nativeAppMyAccount/my-rewards',
  '/nativeAppMyAccount/invoice',
  '/nativeAppMyAccount/delete',
  '/nativeAppCheckout/details',
  '/nativeAppCheckout/payment',
  '/nativeAppCheckout/processing',
  '/nativeAppTracker',
  '/form/resolve',
  '/checkout/processing',
  '/tracker',
]

function mayLoad(address: string, site: string): boolean {
  if (!isOnSite(address, site)) return true
  const { pathname } = new URL(address)
  return NativeAppNavigationPaths.some((path) => pathname.startsWith(new URL(site + path).pathname))
}

function turnBack(address: string) {
  const message = translator.t(
    'validation:InvalidUBOWebUrl',
    'Fail to load the url, redirecting back to app.',
  )
  alerts.show('', message, [{ text: translator.t('footer:OK') }])
  navigate('home')
  reportWebViewError('WebviewRedirectToInvalidUrl', address)()
}

export function useUBOWebUrlValidation() {
  const { WEB_UBO_URL } = useCountryConfig()

  return {
    /** Outside pages always pass. A refusal has already told the customer and gone home. */
    isUBOWebUrlValid: (address: string): boolean => {
      if (mayLoad(address, WEB_UBO_URL)) return true
      turnBack(address)
      return false
    },
  }
}
