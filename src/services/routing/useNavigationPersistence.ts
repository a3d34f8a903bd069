import type { InitialState, NavigationState } from '@react-navigation/native'
import noop from 'lodash/noop'
import omit from 'lodash/omit'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import * as v from 'valibot'
import { settings } from '#/platform/settings'
import type { DeviceStorage } from '#/platform/storage/types'

const savedRouteSchema = v.looseObject({
  name: v.string(),
  params: v.optional(v.looseObject({})),
  state: v.optional(v.lazy(() => savedStateSchema)),
})

const savedStateSchema: v.GenericSchema<InitialState> = v.pipe(
  v.looseObject({
    index: v.optional(v.pipe(v.number(), v.integer(), v.minValue(0))),
    routes: v.array(savedRouteSchema),
  }),
  v.check(({ index = 0, routes }) => index < routes.length),
)

/**
 * Going to a nested screen leaves directions in the parameters of the routes above it. Restored, they would be
 * followed a second time, in place of the state that was saved beneath them.
 */
function withoutDirections(state: InitialState): InitialState {
  return {
    ...state,
    routes: state.routes.map(({ params, ...route }) => ({
      ...route,
      params: params && 'screen' in params ? omit(params, 'screen', 'params', 'initial') : params,
      state: route.state && withoutDirections(route.state),
    })),
  }
}

/** Saves navigation states under a key, and reads the last one back at start unless the build says not to. */
export function useNavigationPersistence(storage: Pick<DeviceStorage, 'load' | 'save'>, key: string) {
  const [restored, setRestored] = useState<{ state?: InitialState } | undefined>(
    settings.PERSIST_LAST_ROUTE ? undefined : {},
  )
  const isRestored = restored !== undefined
  const latest = useRef<InitialState>(undefined)

  const restoreState = () =>
    storage.load(key).then(
      (saved) => setRestored(v.is(savedStateSchema, saved) ? { state: saved } : {}),
      () => setRestored({}),
    )

  const restoreAtStart = useEffectEvent(restoreState)
  useEffect(() => {
    if (!isRestored) void restoreAtStart()
  }, [isRestored])

  const onNavigationStateChange = (state: NavigationState | undefined) => {
    if (!state) return
    latest.current = withoutDirections(state)
    storage.save(key, latest.current).catch(noop)
  }

  /** Where the customer last was, in this launch or else in the one before. */
  const getLatestState = () => latest.current ?? restored?.state

  return {
    initialNavigationState: restored?.state,
    getLatestState,
    onNavigationStateChange,
    restoreState,
    isRestored,
  }
}
