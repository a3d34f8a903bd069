import { ApolloLink } from '@apollo/client'
import { EMPTY } from 'rxjs'

/** Ends an operation, rather than send it, once its context tells that a newer one has overtaken it. */
export const overtakenLink = new ApolloLink((operation, forward) => {
  const { isOvertaken } = operation.getContext() as { isOvertaken?: () => boolean }
  return isOvertaken?.() ? EMPTY : forward(operation)
})
