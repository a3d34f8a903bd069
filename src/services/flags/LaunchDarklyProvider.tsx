import { useEffect, useState, useSyncExternalStore, type PropsWithChildren } from 'react'
import type { FlagValue, FlagValues } from '#/platform/flag-client/types'
import { useConfig } from '#/services/market/ConfigContext'
import { closeFlagSession, flagValues$, getFlagSession } from './flagSession'
import { LaunchDarklyContext, NO_FLAGS, type Flags } from './LaunchDarklyContext'

function subscribe(onChange: () => void) {
  const subscription = flagValues$.subscribe(onChange)
  return () => subscription.unsubscribe()
}

const getValues = () => flagValues$.value
const evaluate = (key: string, defaultValue: FlagValue) => getFlagSession().client.evaluate(key, defaultValue)
const update = () => void getFlagSession().client.refresh()

/** Holds its children back briefly for the first values, so that screens don't start on defaults and jump. */
export function LaunchDarklyProvider({ children }: PropsWithChildren) {
  const { country } = useConfig()
  const values = useSyncExternalStore(subscribe, getValues)
  const [overrides, setOverrides] = useState<FlagValues>({})
  const [hasWaited, setHasWaited] = useState(false)

  // Each market has its own flags; the previous market's stay in force until they arrive.
  useEffect(() => {
    void getFlagSession().settled.then(() => setHasWaited(true))
  }, [country])

  useEffect(() => closeFlagSession, [])

  if (!values && !hasWaited) return null

  const flags: Flags = {
    features: values ?? NO_FLAGS.features,
    overrides,
    hasValues: values !== undefined,
    fetchFeatureBoolean: evaluate,
    fetchFeatureString: evaluate,
    setOverride: (key, value) => setOverrides((current) => ({ ...current, [key]: value })),
    update,
  }
  return <LaunchDarklyContext value={flags}>{children}</LaunchDarklyContext>
}
