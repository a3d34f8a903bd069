import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useId, useSyncExternalStore } from 'react'
import { appState } from '#/platform/app-state'
import { screenReader } from '#/platform/screen-reader'

type Props = { texts: readonly (string | null | undefined)[] }

/** A new screen is read out at once, which would cut a message short, and some messages are whole only by then. */
const SETTLING_MS = 500

/** The messages that are still to be spoken, by the place that shows each. */
const unspoken = new Map<string, string>()

/**
 * Speaks the message beside which it stands, once it appears or changes. One that several places show is spoken once,
 * and one beneath another screen or app when the customer is back. A phone speaks no role by itself, and only Android
 * has live regions, which know none of this.
 */
export function SpokenMessage({ texts }: Props) {
  const message = texts.filter(Boolean).join('. ')
  const place = useId()
  const isInFront = useIsInFront()

  useEffect(() => {
    if (!message) return
    unspoken.set(place, message)
    return () => void unspoken.delete(place)
  }, [place, message])

  useEffect(() => {
    if (!isInFront) return
    const timer = setTimeout(() => {
      if (!unspoken.has(place)) return
      for (const [other, text] of unspoken) if (text === message) unspoken.delete(other)
      screenReader.say(message)
    }, SETTLING_MS)
    return () => clearTimeout(timer)
  }, [place, message, isInFront])

  return null
}

/** Whether neither another screen nor another app covers this one. What stands outside the screens is above them. */
function useIsInFront(): boolean {
  const screen = use(NavigationContext)

  function subscribe(onChange: () => void) {
    const subscriptions = [
      appState.subscribe(onChange),
      screen?.addListener('focus', onChange),
      screen?.addListener('blur', onChange),
    ]
    return () => subscriptions.forEach((unsubscribe) => unsubscribe?.())
  }

  return useSyncExternalStore(
    subscribe,
    () => appState.current() === 'active' && (screen?.isFocused() ?? true),
  )
}
