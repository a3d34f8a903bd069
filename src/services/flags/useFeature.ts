import { useEffect } from 'react'
import type { BooleanFlagKey, StringFlagKey } from './flagKeys'
import { useLaunchDarkly } from './LaunchDarklyContext'

/** A switch: the debug screen's override, else the remote value. Off never beats a default of true. */
export function useFeatureBool(key: BooleanFlagKey, defaultValue = false): boolean {
  const { features, overrides, fetchFeatureBoolean } = useLaunchDarkly()
  useEffect(() => fetchFeatureBoolean(key, defaultValue), [fetchFeatureBoolean, key, defaultValue])

  return Boolean(overrides[key] ?? features[key]) || defaultValue
}

/** A text flag, or the default when it is empty. Overrides do not apply. */
export function useFeatureString(key: StringFlagKey, defaultValue = ''): string {
  const { features, fetchFeatureString } = useLaunchDarkly()
  useEffect(() => fetchFeatureString(key, defaultValue), [fetchFeatureString, key, defaultValue])

  const value = features[key]
  return typeof value === 'string' && value !== '' ? value : defaultValue
}
