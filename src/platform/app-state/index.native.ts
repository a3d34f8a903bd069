import { AppState, type AppStateStatus } from 'react-native'
import type { AppStateService, AppStatus } from './types'

function toAppStatus(status: AppStateStatus): AppStatus {
  return status === 'active' || status === 'background' ? status : 'inactive'
}

export const appState: AppStateService = {
  current: () => toAppStatus(AppState.currentState),
  subscribe(listener) {
    const subscription = AppState.addEventListener('change', (status) => listener(toAppStatus(status)))
    return () => subscription.remove()
  },
}
