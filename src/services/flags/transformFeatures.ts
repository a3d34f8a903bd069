import type { FlagValues } from '#/platform/flag-client/types'
import { LDBooleanFeatureKeys } from './flagKeys'

type FeatureToggle = {
  __typename: 'FeatureToggle'
  key: string
  type: string
  value: string
}

function transformFeature(value: FlagValues[string] | null, key: string): FeatureToggle {
  return { __typename: 'FeatureToggle', key, type: typeof value, value: String(value ?? '') }
}

/** Flag values as list rows, last key first. @public */
export function transformFeatures(flags: FlagValues): FeatureToggle[] {
  return Object.entries(flags)
    .map(([key, value]) => transformFeature(value, key))
    .reverse()
}

/** Every switch in its default position, in the form of a backend answer. @public */
export const defaultFeatureKeys = {
  data: { featureToggles: [...LDBooleanFeatureKeys].sort().map((key) => transformFeature(false, key)) },
}
