import { ApolloProvider } from '@apollo/client/react'
import { useLayoutEffect, type PropsWithChildren } from 'react'
import { useReportAkamai, useReportApolloRetry } from '#/reporting/reports/useLinkReports'
import { platformVersion, version } from '#/services/application/identity'
import { APOLLO_CLIENT, installApolloLink } from '#/services/backend/apolloClient'
import { createApolloLink } from '#/services/backend/createApolloLink'
import { useFeatureString } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Hands the GraphQL client to the screens, and keeps its link chain in step with the market and language. */
export function BackendProvider({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch()
  const application = useAppSelector((state) => state.applicationReducer.application)
  const sessionID = useAppSelector((state) => state.sessionReducer.sessionID)
  const { COUNTRY: countryCode, GRAPH_URL: url } = useCountryConfig()
  const { language } = useLanguage()
  const environment = useFeatureString('release-environment', 'Blue')
  const { reportApolloRetryError } = useReportApolloRetry()
  const { reportAkamaiCacheStatus } = useReportAkamai()

  // A layout effect, so that the requests which the children's effects send already take the new chain.
  useLayoutEffect(() => {
    const config = {
      url,
      application,
      applicationVersion: platformVersion,
      version,
      language,
      countryCode,
      sessionID,
      environment,
    }
    const events = {
      onTokenRejected: () => dispatch(rootActions.clearToken()),
      onUpdateRequired: () => dispatch(rootActions.setForceUpgradeError(true)),
    }
    installApolloLink(createApolloLink(config, events, reportApolloRetryError, reportAkamaiCacheStatus))
  }, [
    url,
    application,
    language,
    countryCode,
    sessionID,
    environment,
    dispatch,
    reportApolloRetryError,
    reportAkamaiCacheStatus,
  ])

  return <ApolloProvider client={APOLLO_CLIENT}>{children}</ApolloProvider>
}
