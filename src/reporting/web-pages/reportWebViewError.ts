import type { LoadError } from '#/platform/web-view/types'
import { reportError } from '#/services/errors/reportError'

/** A handler for a web view's load error or ended process. It may also be called with nothing. */
export function reportWebViewError(operationName: string, url?: string) {
  return (event: Partial<LoadError> = {}): void => {
    void reportError('Flow.Error.Generic', {
      operationName,
      url: [event.url, url].find(Boolean),
      ...(event.domain !== undefined && {
        errorDomain: event.domain,
        errorCode: event.code,
        errorDescription: event.description,
      }),
    })
  }
}
