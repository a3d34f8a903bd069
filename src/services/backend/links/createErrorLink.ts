import type { ApolloLink } from '@apollo/client'
import { ErrorLink } from '@apollo/client/link/error'
import type { GraphQLFormattedError } from 'graphql'
import { from, switchMap } from 'rxjs'
import { reportableVariables } from '#/services/errors/reportableVariables'
import { reportError } from '#/services/errors/reportError'
import { getGraphQLErrors, isUnauthorizedError } from '../backendFailure'
import { getValidBearerToken } from '../getValidBearerToken'

/** What the backend's failures mean for the rest of the app. */
export type BackendEvents = {
  /** The backend refused the token, or it had expired before it could be sent. */
  onTokenRejected: () => void
  onUpdateRequired: () => void
}

/** Reports a failure, then sends the operation once more. What the second send gives is passed up as it is. */
export function createErrorLink(events: BackendEvents): ApolloLink {
  return new ErrorLink(({ error, operation, forward }) =>
    from(handleFailure(error, operation, events)).pipe(switchMap(() => forward(operation))),
  )
}

/** Someone may have signed in since, and their token has not been refused. */
async function wasSentByThisSession(operation: ApolloLink.Operation) {
  const { headers } = operation.getContext() as { headers?: Record<string, string> }
  return headers?.authorization === (await getValidBearerToken())
}

async function handleFailure(error: unknown, operation: ApolloLink.Operation, events: BackendEvents) {
  const graphQLErrors = getGraphQLErrors(error)

  // An outdated app is refused whatever it asks, and its update must find the session again.
  if (graphQLErrors.some(({ extensions }) => extensions?.code === 'APP_UPDATE_REQUIRED'))
    events.onUpdateRequired()
  else if (isUnauthorizedError(error) && (await wasSentByThisSession(operation))) events.onTokenRejected()

  if (graphQLErrors.length > 0)
    await Promise.all(graphQLErrors.map((graphQLError) => reportGraphQLError(graphQLError, operation)))
  else
    await reportError('Flow.Error.Network', { networkError: error, operationName: operation.operationName })
}

function reportGraphQLError(error: GraphQLFormattedError, operation: ApolloLink.Operation) {
  return reportError('Flow.Error.GraphQL', {
    message: error.message,
    locations: JSON.stringify(error.locations),
    path: JSON.stringify(error.path),
    operationName: operation.operationName,
    code: error.extensions?.code,
    query: JSON.stringify(operation.query),
    variables: JSON.stringify(reportableVariables(operation.variables)),
  })
}
