/*
 * Builds navigator options that draw a top bar with a title and a back button, and keeps
 * ready-made ones for the debug and feature flag screens.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { TopBarPage } from '#/packages/ubo-ux'
import { goBack } from '#/services/routing/navigationRef'

type PageHeader = { trackingId: string; testID: string; title: string; onBack?: () => void }

/** The options of a route under a title and a back button. */
export function pageHeader({ title, onBack = goBack, ...ids }: PageHeader): NativeStackNavigationOptions {
  // The navigator gets the title too, although the custom header draws its own copy.
  return { title, header: () => <TopBarPage {...ids} pageTitle={title} onBack={onBack} /> }
}

export const DEBUG_HEADER = pageHeader({
  trackingId: 'debug-view-header',
  testID: 'debug-screen',
  title: 'Staging Test',
})

export const FEATURE_FLAG_HEADER = pageHeader({
  trackingId: 'feature_flag-view-header',
  testID: 'feature-flag',
  title: 'Feature Flags',
})
