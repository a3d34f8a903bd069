import { useEffect, useEffectEvent } from 'react'

/** Calls back once, a delay after the caller shows or is enabled. */
export function useTimeout(callback: () => void, delayMs: number, isEnabled = true) {
  const fire = useEffectEvent(callback)

  useEffect(() => {
    if (!isEnabled) return undefined
    const timer = setTimeout(() => fire(), delayMs)
    return () => clearTimeout(timer)
  }, [delayMs, isEnabled])
}
