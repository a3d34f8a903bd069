import { ApolloProvider } from '@apollo/client/react'
import { useLayoutEffect, type PropsWithChildren } from 'react'
import { useReportAkamai, useReportApolloRetry } from '#/reporting/reports/useLinkReports'
import { APOLLO_CLIENT, installApolloLink } from '#/services/backend/apolloClient'
import { createApolloLink } from '#/services/backend/createApolloLink'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useLinkConfig } from '#/state/useLinkConfig'

/** Hands the GraphQL client to the screens, and keeps its link chain in step with the market and language. */
export function BackendProvider({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch()
  const config = useLinkConfig()
  const { reportApolloRetryError } = useReportApolloRetry()
  const { reportAkamaiCacheStatus } = useReportAkamai()

  // A layout effect, so that the requests which the children's effects send already take the new chain.
  useLayoutEffect(() => {
    const events = {
      onTokenRejected: () => dispatch(rootActions.clearToken()),
      onUpdateRequired: () => dispatch(rootActions.setForceUpgradeError(true)),
    }
    installApolloLink(createApolloLink(config, events, reportApolloRetryError, reportAkamaiCacheStatus))
  }, [config, dispatch, reportApolloRetryError, reportAkamaiCacheStatus])

  return <ApolloProvider client={APOLLO_CLIENT}>{children}</ApolloProvider>
}
