import { ServerError, type ApolloLink } from '@apollo/client'
import { BaseHttpLink } from '@apollo/client/link/http'

// Apollo ignores the status of an "application/graphql-response+json" answer; for us it always counts.
const fetchSuccessful: typeof fetch = async (url, request) => {
  const response = await fetch(url, request)
  if (response.status < 300) return response

  const bodyText = await response.text()
  throw new ServerError(`Response not successful: Received status code ${response.status}`, {
    response,
    bodyText,
  })
}

export function createHttpLink(url: string): ApolloLink {
  // `culture` travels as a variable that no document declares.
  return new BaseHttpLink({ uri: url, fetch: fetchSuccessful, includeUnusedVariables: true })
}
