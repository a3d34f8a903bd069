/*
 * Offers a sender that logs purchases with the app-events SDK, provided there is consent to
 * advertising.
 */
import { appEventsService } from '#/platform/app-events/sdk'
import { useOneTrust } from '../consent/ConsentContext'
import { quietly } from './quietly'
import type { SendPurchaseEvent } from './types'
import { useLatest } from './useLatest'

export function useFacebook(): { sendPurchaseEvent: SendPurchaseEvent } {
  const hasConsent = useLatest(useOneTrust().consents.AdvertAndSocialMedia)
  return {
    sendPurchaseEvent: ({ value, currency, content_type, items }) => {
      // Consent is read when the purchase is reported, so a withdrawal drawn since then counts.
      if (hasConsent())
        void quietly(() => appEventsService.logPurchase(value, currency, { type: content_type, items }))
    },
  }
}
