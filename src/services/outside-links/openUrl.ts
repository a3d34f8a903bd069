import { links } from '#/platform/links'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportError } from '#/services/errors/reportError'

/** Opens an address outside the app. Addresses come from translations, where stray whitespace creeps in. */
export function openUrl(address: string): void {
  const url = address.replace(/\s/g, '')
  links
    .open(url)
    .catch((error: unknown) =>
      reportError('Flow.Error.Generic', { message: `Error opening url: ${errorMessage(error)}`, url }),
    )
}
