import { useEffect, useEffectEvent, useState } from 'react'

const TICK_MS = 1000

/** The seconds left. They pass only while `isRunning`, and `onEnd` is called once, with the last. */
export function useCountdown(seconds: number, isRunning: boolean, onEnd: () => void): number {
  const [count, setCount] = useState(seconds)
  const end = useEffectEvent(onEnd)

  useEffect(() => {
    if (!isRunning || count === 0) return
    const timer = setTimeout(() => {
      setCount(count - 1)
      if (count === 1) end()
    }, TICK_MS)
    return () => clearTimeout(timer)
  }, [isRunning, count])

  return count
}
