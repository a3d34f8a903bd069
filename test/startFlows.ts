import type { Action } from '@reduxjs/toolkit'
import { Settings } from 'luxon'
import { createAppStore } from '#/app/store/createAppStore'
import { closeFlagSession } from '#/services/flags/flagSession'
import { rootActions } from '#/state/rootActions'
import type { Flags } from '../sandbox/state'
import { connectBackend } from './connectBackend'
import { installSandbox } from './installSandbox'

afterEach(() => {
  closeFlagSession()
  Settings.defaultZone = 'system'
  jest.useRealTimers()
  jest.restoreAllMocks()
})

/** The real store and flows against a sandbox, on fake timers and without any screen. */
export async function startFlows({ flags, market }: { flags?: Flags; market?: string } = {}) {
  jest.useFakeTimers({ now: Date.parse('2026-03-10T02:00:00Z') })
  const sandbox = installSandbox({ flags })
  connectBackend({ market })
  const { store, restored } = createAppStore()
  await restored

  /** Dispatches the actions in one go, and lets every request that is not held get its answer. */
  async function run(...actions: Action[]) {
    for (const action of actions) store.dispatch(action)
    await jest.advanceTimersByTimeAsync(100)
  }

  const startPickup = (storeNo = 1001) =>
    run(
      rootActions.selectServiceMethod({ serviceMethod: 'Pickup' }),
      rootActions.alternativeStoreSelected(storeNo),
      rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] }),
    )

  return { store, sandbox, state: store.getState, run, startPickup }
}
