import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'

/** Whether a screen may offer the way to the debug screen, and that way. */
export function useDebugActionHandler() {
  const hasDebugScreen = useFeatureBool('NativeAppDebugScreen')
  const hasFlagScreen = useFeatureBool('NativeAppDebugFeatureFlags')

  return { showDebugButton: hasDebugScreen || hasFlagScreen, onDebugPress: () => navigate('debugScreen') }
}
