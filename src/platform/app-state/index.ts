import { simulator } from '#/platform/simulator/simulator'
import type { AppStateService, AppStatus } from './types'

let current: AppStatus = 'active'

simulator.on('appState', (status) => {
  current = status
})
document.addEventListener('visibilitychange', () =>
  simulator.emit('appState', document.hidden ? 'background' : 'active'),
)

export const appState: AppStateService = {
  current: () => current,
  subscribe: (listener) => simulator.on('appState', listener),
}
