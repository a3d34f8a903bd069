import { useState } from 'react'
import { useWebViewParams } from '#/features/web-pages/useWebViewParams'
import type { LoadRequest } from '#/platform/web-view/types'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { isMenuPage, lacksBasketId, updateUrl } from './menuAddresses'

/** The address that the web menu shows, and the rule for where it may go from there. */
export function useMenuAddress(orderId: string, nutritionUrl: string) {
  const { WEB_UBO_URL } = useCountryConfig()
  const { language } = useLanguage()
  const { isLoggedIn } = useCustomerAuth()
  const { accessToken } = useAuthentication()
  const fragment = useWebViewParams()

  const bindToOrder = (address: string) => updateUrl(address, orderId, fragment)

  // The fragment changes with every pricing; only these are worth a reload. The token comes after the sign-in.
  const visit = [language, orderId, isLoggedIn, accessToken !== ''].join()
  const startVisit = () => ({ visit, address: bindToOrder(`${WEB_UBO_URL}/menu`) })
  const [page, setPage] = useState(startVisit)
  if (page.visit !== visit) setPage(startVisit)

  function shouldLoad({ url }: LoadRequest): boolean {
    if (!isMenuPage(url, WEB_UBO_URL, nutritionUrl)) return false
    if (!lacksBasketId(url, WEB_UBO_URL, orderId)) return true
    setPage({ visit, address: bindToOrder(url) })
    return false
  }

  return { address: page.address, shouldLoad, bindToOrder }
}
