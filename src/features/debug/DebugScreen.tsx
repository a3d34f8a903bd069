import { useNavigation } from '@react-navigation/native'
import type { DocumentNode } from 'graphql'
import { useState } from 'react'
import { View } from 'react-native'
import { SettingItemCard } from '#/components/cards/SettingItemCard'
import { Screen } from '#/components/screen/Screen'
import { resetOneTimeRoute } from '#/features/prompts/oneTimeRoutes'
import { isLiveActivitySupported } from '#/features/tracker/live-activity/support'
import { errorQuery } from '#/graphql/generated/documents'
import { invalidQuery } from '#/graphql/invalidQuery'
import { newRelicAgent } from '#/platform/new-relic/sdk'
import { logFbAppEvent } from '#/reporting/senders/logFbAppEvent'
import { createConfig } from '#/services/backend/createConfig'
import { graphQLQuery } from '#/services/backend/graphQLRequests'
import { useFeatureBool } from '#/services/flags/useFeature'
import { getToggle } from '#/services/toggles/getToggle'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { DebugInformation } from './DebugInformation'
import { LiveActivityCard } from './LiveActivityCard'
import { MarketCard } from './MarketCard'
import { StateCard } from './StateCard'

/** The link chain reports the failure; nobody needs the answer. */
async function sendFailingQuery(query: DocumentNode) {
  graphQLQuery(query, await createConfig({}))
}

export function DebugScreen() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { colours, spacing } = useVantarosTheme()
  const hasFlagScreen = useFeatureBool('NativeAppDebugFeatureFlags')
  const [isErrorTestOn, setErrorTestOn] = useState(false)

  if (isErrorTestOn) throw new Error('look at this shiny new error')

  const actions: [title: string, testID: string, onPress: () => unknown][] = [
    ['Oops all', 'oops-all', () => dispatch(rootActions.setOopsAllDevToggle(true))],
    ['Oops app', 'oops-app', () => dispatch(rootActions.setOopsAppDevToggle(true))],
    ['Clear history orders', 'clear-history-orders', () => dispatch(rootActions.clearHistoryOrders())],
    ['Send FB App Event Test', 'fb-appevent-test', logFbAppEvent],
    ['Trigger GraphQL Network error', 'graphql-error-test', () => sendFailingQuery(errorQuery)],
    ['Trigger GraphQL Query error', 'graphql-error-query-test', () => sendFailingQuery(invalidQuery)],
    [
      'Clear notification permission',
      'clear-notification-permission',
      () => resetOneTimeRoute('allowNotification'),
    ],
    [
      'Make App Crash',
      'new-relic-crash-test',
      () => newRelicAgent.crashNow('forcing app to crash from the more screen'),
    ],
    ['Test Error Handler Screen', 'error-handler-test', () => setErrorTestOn(true)],
  ]

  return (
    <Screen scroll backgroundColor={colours.backgroundColor}>
      <View style={{ margin: spacing.medium, gap: spacing.medium }}>
        {actions.map(([title, testID, onPress]) => (
          <SettingItemCard key={testID} title={title} testID={testID} onPress={onPress} />
        ))}
        <MarketCard />
        {isLiveActivitySupported() && <LiveActivityCard />}
        {hasFlagScreen && (
          <SettingItemCard
            title="Feature Flags"
            testID="feature-flags"
            onPress={() => navigation.navigate('featureFlag')}
          />
        )}
        {getToggle('state-dump') && <StateCard />}
        <DebugInformation />
      </View>
    </Screen>
  )
}
