import type { LoadError } from '#/platform/web-view/types'
import { reportError } from '#/services/errors/reportError'
import { withoutQuery } from '#/services/errors/withoutQuery'

/** A handler for a web view's load error or ended process. It may also be called with nothing. */
export function reportWebViewError(operationName: string, url?: string) {
  return (event: Partial<LoadError> = {}): void => {
    const address = [event.url, url].find(Boolean)
    void reportError('Flow.Error.Generic', {
      operationName,
      url: address && withoutQuery(address),
      ...(event.domain !== undefined && {
        errorDomain: event.domain,
        errorCode: event.code,
        errorDescription: event.description,
      }),
    })
  }
}
