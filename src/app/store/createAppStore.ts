import { type Action, configureStore, type Store, Tuple } from '@reduxjs/toolkit'
import { Info, Settings } from 'luxon'
import { createEpicMiddleware } from 'redux-observable'
import { persistReducer, persistStore } from 'redux-persist'
import type { EpicDependencies } from '#/flows/AppEpic'
import { rootEpic } from '#/flows/rootEpic'
import { installErrorReporting } from '#/reporting/installErrorReporting'
import { reportDroppedSlice } from '#/reporting/reportDroppedSlice'
import { platform, platformVersion, version } from '#/services/application/identity'
import { graphQLMutation, graphQLQuery } from '#/services/backend/graphQLRequests'
import type { BuildIdentity } from '#/state/actions/applicationActions'
import { basePersistConfig, mergeSoundSlices } from '#/state/basePersistConfig'
import { setStateSource } from '#/state/getState'
import { rootActions } from '#/state/rootActions'
import { rootReducer, type RootState } from '#/state/rootReducer'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'

type Options = { identity?: BuildIdentity; dependencies?: EpicDependencies }

/** Times are read and shown on the store's clock, whether it was just chosen or restored with the order. */
function followStoreTimeZone(store: Store<RootState>) {
  let followed: string | undefined
  store.subscribe(() => {
    const zone = selectSelectedCurrentStore(store.getState())?.timeZone
    if (!zone || zone === followed) return
    followed = zone
    if (Info.isValidIANAZone(zone)) Settings.defaultZone = zone
  })
}

/** Creates the store, starts its flows and begins the restore from the device; `restored` tells when that is done. */
export function createAppStore({
  identity = { version, application: platform, applicationVersion: platformVersion },
  dependencies = { graphQLQuery, graphQLMutation },
}: Options = {}) {
  const flows = createEpicMiddleware<Action, Action, RootState, EpicDependencies>({ dependencies })
  const store = configureStore({
    reducer: persistReducer(
      { ...basePersistConfig, stateReconciler: mergeSoundSlices(reportDroppedSlice) },
      rootReducer,
    ),
    // None of the default checks: actions carry callbacks, and walking the menu on every action is slow.
    middleware: () => new Tuple(flows),
    devTools: false,
  })

  setStateSource(store.getState)
  installErrorReporting(store.getState)
  followStoreTimeZone(store)
  flows.run(rootEpic)

  let onRestored: () => void
  const restored = new Promise<void>((resolve) => (onRestored = resolve))
  const persistor = persistStore(store, null, () => {
    store.dispatch(rootActions.applicationEnvironment(identity))
    onRestored()
  })

  return { store, persistor, restored }
}
