import { alerts } from '#/platform/alerts'
import { links } from '#/platform/links'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportError } from '#/services/errors/reportError'

/** Dials a number, or says so when the device cannot make calls. */
export function callNumber(phoneNumber: string): void {
  const url = `tel:${phoneNumber}`
  links
    .canOpen(url)
    .then((canCall) => (canCall ? links.open(url) : alerts.show('Phone number is not available')))
    .catch((error: unknown) =>
      reportError('Flow.Error.Generic', {
        message: `Error opening phone call: ${errorMessage(error)}`,
        phoneNumber,
      }),
    )
}
