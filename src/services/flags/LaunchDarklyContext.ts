import noop from 'lodash/noop'
import { createContext, use } from 'react'
import type { FlagValue, FlagValues } from '#/platform/flag-client/types'

export type Flags = {
  features: FlagValues
  /** Values set on the debug screen. They last until the app is closed. */
  overrides: FlagValues
  /** False while `features` is empty only because the service has not answered yet. */
  hasValues: boolean
  fetchFeatureBoolean: (key: string, defaultValue: boolean) => void
  fetchFeatureString: (key: string, defaultValue: string) => void
  setOverride: (key: string, value: FlagValue) => void
  /** Fetches the values again. */
  update: () => void
}

export const NO_FLAGS: Flags = {
  features: {},
  overrides: {},
  hasValues: false,
  fetchFeatureBoolean: noop,
  fetchFeatureString: noop,
  setOverride: noop,
  update: noop,
}

export const LaunchDarklyContext = createContext(NO_FLAGS)

export function useLaunchDarkly(): Flags {
  return use(LaunchDarklyContext)
}
