/*
 * Builds the address of a market's picture or video from the market's site, a fixed folder and a
 * path template filled with the country and language.
 */
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'

const REMOTE_IMAGE_PATH = '/ManagedAssets/mobile_images'

const MANAGED_ASSETS = {
  wallet_login: '/wallet-login/Wallet-{{lng}}.png',
  home_background: '/home-background/Background-{{country}}.jpg',
  menu_background: '/menu-background/Background-{{country}}-{{lng}}.jpg',
  map_background: '/map-background/Background-{{country}}.jpg',
  home_video: '/home-video/Background-{{country}}.mp4',
}

/** A picture or video that each market keeps on its ordering site. */
export function useManagedAsset(name: keyof typeof MANAGED_ASSETS): { uri: string } {
  const { WEB_UBO_URL, COUNTRY } = useCountryConfig()
  const { language } = useLanguage()
  // A template without a placeholder passes through that replacement unchanged, so home_video in
  // NZ ends in Background-NZ.mp4 whatever the language. The language is put in upper case, the
  // country as configured.
  const path = MANAGED_ASSETS[name].replace('{{country}}', COUNTRY).replace('{{lng}}', language.toUpperCase())
  return { uri: `${WEB_UBO_URL}${REMOTE_IMAGE_PATH}${path}` }
}
