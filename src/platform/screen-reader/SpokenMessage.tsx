import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useLayoutEffect, useSyncExternalStore } from 'react'
import { screenReader } from '#/platform/screen-reader'

type Props = { texts: readonly (string | null | undefined)[] }

type Shown = { places: number; isHeard: boolean }

/** By its text, each message that some place shows. */
const shown = new Map<string, Shown>()

function show(message: string) {
  const entry = shown.get(message) ?? { places: 0, isHeard: false }
  shown.set(message, entry)
  entry.places += 1
  return () => {
    entry.places -= 1
    if (entry.places === 0) shown.delete(message)
  }
}

/**
 * Speaks the message beside which it stands, once it appears or changes. A message that stands in several places is
 * spoken once, and one beneath another screen when that has gone. A phone speaks no role by itself, and only Android
 * has live regions, which know none of this.
 */
export function SpokenMessage({ texts }: Props) {
  const message = texts.filter(Boolean).join('. ')
  const isInFront = useIsInFront()

  useLayoutEffect(() => (message ? show(message) : undefined), [message])

  useEffect(() => {
    const entry = shown.get(message)
    if (!isInFront || !entry || entry.isHeard) return
    entry.isHeard = true
    screenReader.say(message)
  }, [message, isInFront])

  return null
}

/** Whether no other screen covers this one. What stands outside the screens is never covered. */
function useIsInFront(): boolean {
  const screen = use(NavigationContext)

  function subscribe(onChange: () => void) {
    const subscriptions = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
    return () => subscriptions.forEach((unsubscribe) => unsubscribe?.())
  }

  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true)
}
