import { alerts } from '#/platform/alerts'
import { review } from '#/platform/review'
import { settings } from '#/platform/settings'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportError } from '#/services/errors/reportError'

async function requestAppReview(): Promise<void> {
  // The stores never say whether they showed their dialog, so testers get a sign that the link arrived.
  if (settings.ENVIRONMENT !== 'PROD') {
    alerts.show('Request InAppReview [non-PROD]', 'Note: This alert is not shown in production.', [
      { text: 'Ok' },
    ])
  }
  try {
    if (await review.isAvailable()) await review.request()
  } catch (error) {
    void reportError('Flow.Error.Generic', { message: `Error in requestInAppReview: ${errorMessage(error)}` })
  }
}

/** Gives the handler of a review link. */
export const useRequestAppReview = () => requestAppReview
