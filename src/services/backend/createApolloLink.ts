import { ApolloLink } from '@apollo/client'
import { ApolloResponseLink, type CacheStatusReporter } from './links/ApolloResponseLink'
import { createErrorLink, type BackendEvents } from './links/createErrorLink'
import { createHttpLink } from './links/createHttpLink'
import { emptyAnswerLink } from './links/emptyAnswerLink'
import { fillHolesLink } from './links/fillHolesLink'
import { headerMiddleware, type RequestIdentity } from './links/headerMiddleware'
import { overtakenLink } from './links/overtakenLink'
import { retryLink, type RetryReporter } from './links/retryLink'
import { timeoutLink } from './links/timeoutLink'

export type LinkConfig = RequestIdentity & {
  url: string
}

/**
 * The order matters: retries reuse the headers, each gets its own time-out and its own re-send, and neither goes out
 * for an operation that has been overtaken.
 */
export function createApolloLink(
  config: LinkConfig,
  events: BackendEvents,
  reportRetry: RetryReporter,
  reportCacheStatus: CacheStatusReporter,
): ApolloLink {
  return ApolloLink.from([
    headerMiddleware(config, events.onTokenRejected),
    fillHolesLink,
    emptyAnswerLink,
    retryLink(reportRetry),
    timeoutLink,
    createErrorLink(events),
    overtakenLink,
    ApolloResponseLink(reportCacheStatus),
    createHttpLink(config.url),
  ])
}
