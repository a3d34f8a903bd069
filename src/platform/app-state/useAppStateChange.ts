import { useEffect, useEffectEvent } from 'react'
import { appState } from '#/platform/app-state'
import type { AppStatus } from './types'

export function useAppStateChange(onChange: (status: AppStatus) => void) {
  const handleChange = useEffectEvent(onChange)
  useEffect(() => appState.subscribe((status) => handleChange(status)), [])
}
