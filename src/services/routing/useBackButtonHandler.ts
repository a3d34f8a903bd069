import { useEffect, useEffectEvent } from 'react'
import { backButton } from '#/platform/back-button'
import { getRoute, navigationRef } from './navigationRef'

/**
 * Android's back button goes one step back, and leaves the app where `canExit` allows or nothing is behind.
 * Call it in the component that draws the container: the latest listener is asked first, and this one has to
 * come before the container's.
 */
export function useBackButtonHandler(canExit: (routeName: string) => boolean): void {
  const onBackPress = useEffectEvent(() => {
    const [routeName] = getRoute(navigationRef)
    if (routeName === null || !navigationRef.canGoBack()) return false

    // Left unhandled, the press would reach the container's own listener, which always goes back.
    if (canExit(routeName)) backButton.exitApp()
    else navigationRef.goBack()
    return true
  })

  useEffect(() => backButton.subscribe(() => onBackPress()), [])
}
