import { useEffect, useEffectEvent } from 'react'
import { backButton } from '#/platform/back-button'

/** Offers presses of Android's back button to `onPress`, which gives true when it has handled one. */
export function useBackButton(onPress: () => boolean, enabled = true) {
  const handlePress = useEffectEvent(onPress)
  useEffect(() => (enabled ? backButton.subscribe(() => handlePress()) : undefined), [enabled])
}
