import { ApolloLink } from '@apollo/client'
import { throwError, timeout } from 'rxjs'
import { RequestTimeoutError } from '../backendFailure'

const ATTEMPT_TIMEOUT_MS = 15_000

export const timeoutLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    timeout({ first: ATTEMPT_TIMEOUT_MS, with: () => throwError(() => new RequestTimeoutError()) }),
  ),
)
