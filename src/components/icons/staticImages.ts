/*
 * Bundles the larger pictures and groups them by the place that shows them. The hero is chosen in
 * two steps: a caller takes `hero.image` and then indexes it by market code. The other entries
 * lead straight to a picture.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'
import heroBE from '../../../res/assets/jpgs/Header-Image-BE.jpg'
import heroDE from '../../../res/assets/jpgs/Header-Image-DE.jpg'
import heroDefault from '../../../res/assets/jpgs/Header-Image-Default.jpg'
import heroFR from '../../../res/assets/jpgs/Header-Image-FR.jpg'
import heroJP from '../../../res/assets/jpgs/Header-Image-JP.jpg'
import heroNL from '../../../res/assets/jpgs/Header-Image-NL.jpg'
import heroTW from '../../../res/assets/jpgs/KX-Image-TW.jpg'
import backIcon from '../../../res/assets/pngs/back-icon.png'
import crustPopup from '../../../res/assets/pngs/CrustUpSellPopup.png'
import loyaltyHeader from '../../../res/assets/pngs/loyalty-header.png'
import onboardingBlur from '../../../res/assets/pngs/Onboarding-Blur.png'
import cheesyCrust from '../../../res/assets/pngs/UpSellCheesyCrust.png'

/**
 * React Native's bundler turns an image import into a number, hence `ByMarket<number>`. AU, NZ, SG
 * and MY share one picture, so looking up `MY` gives `heroDefault`, while `NL` gives `heroNL`.
 */
const heroByMarket: ByMarket<number> = {
  AU: heroDefault,
  NZ: heroDefault,
  SG: heroDefault,
  MY: heroDefault,
  NL: heroNL,
  BE: heroBE,
  DE: heroDE,
  JP: heroJP,
  FR: heroFR,
  TW: heroTW,
}

/** The pictures shipped with the app, drawn by `scripts/generateImages.ts`. */
export const staticImages = {
  hero: { image: heroByMarket },
  onboardingBlur: { image: onboardingBlur },
  backIcon: { image: backIcon },
  upSellCheesyCrust: { image: cheesyCrust, popupBg: crustPopup },
  loyalty: { header: loyaltyHeader },
}
