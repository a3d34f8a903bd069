import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ReplaySubject, switchMap, take } from 'rxjs'
import { possibleTypes } from '#/graphql/possibleTypes'

const chain$ = new ReplaySubject<ApolloLink>(1)

/** The app's one GraphQL client. A request made before the first chain is installed waits for it. */
export const APOLLO_CLIENT = new ApolloClient({
  cache: new InMemoryCache({ possibleTypes }),
  devtools: { enabled: false },
  link: new ApolloLink((operation, forward) =>
    chain$.pipe(
      take(1),
      switchMap((chain) => chain.request(operation, forward)),
    ),
  ),
})

/** Later requests use this chain; those under way finish on the one they started with. */
export function installApolloLink(chain: ApolloLink): void {
  chain$.next(chain)
}
