import { links } from '#/platform/links'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportError } from '#/services/errors/reportError'
import { withoutQuery } from '#/services/errors/withoutQuery'

/** Opens an address outside the app. Addresses come from translations, where stray whitespace creeps in. */
export function openUrl(address: string): void {
  const url = address.replace(/\s/g, '')
  links.open(url).catch((error: unknown) => {
    // The system quotes the address in its message.
    const reason = errorMessage(error).split(' ').map(withoutQuery).join(' ')
    return reportError('Flow.Error.Generic', {
      message: `Error opening url: ${reason}`,
      url: withoutQuery(url),
    })
  })
}
