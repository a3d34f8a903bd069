/*
 * Chooses the test image address only if the toggle is on, the market is listed and the setting is
 * filled.
 */
import { settings } from '#/platform/settings'
import { getToggle } from '#/services/toggles/getToggle'

const TEST_IMAGE_MARKETS = ['NZ', 'JP', 'DE']

/** What an offer's image paths are appended to. */
export function getOfferImagesBaseUrl(market: string, orderingSiteUrl: string): string {
  const usesTestImages = getToggle('test-offers-images') && TEST_IMAGE_MARKETS.includes(market)
  return (usesTestImages && settings.TEST_OFFER_IMAGES_URL) || orderingSiteUrl
}
