/*
 * Answers the package's questions about feature flags. A reader takes several keys and returns as
 * many booleans in the same order, so callers can destructure them.
 */
import { useDeepCompareMemo } from '#/features/order-start/useDeepCompareMemo'
import type { Features, SwitchReader } from '#/packages/address-feature/host/hostServices'
import type { BooleanFlagKey } from '#/services/flags/flagKeys'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'

function switchReader<Key>(isOn: (key: Key) => boolean): SwitchReader<Key> {
  // `map` keeps the length of a tuple, but its type does not say so.
  return ((...keys: Key[]) => keys.map(isOn)) as SwitchReader<Key>
}

/**
 * Answers false for every key, whatever the app's flags say.
 */
const devToggleEnabled = switchReader(() => false)

export function useAddressProviderFeatures(): Features {
  const flags = useLaunchDarkly()
  const features = useDeepCompareMemo(flags.features)
  const overrides = useDeepCompareMemo(flags.overrides)
  // `??` falls through only on null or undefined, so an override of false beats a feature that is
  // on. A key found in neither gives false.
  const featureEnabled = switchReader((key: BooleanFlagKey) => Boolean(overrides[key] ?? features[key]))

  return { featureEnabled, devToggleEnabled, nativeFeatureEnabled: featureEnabled }
}
