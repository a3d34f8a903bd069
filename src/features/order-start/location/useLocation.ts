/*
 * Checks the location permission and acts on it: a granted one leads to the position, a refused
 * one to the screen that asks for it. Checks run on load, on return to the app or on demand, and
 * store their result in state. An effect on that state then fetches the position or schedules the
 * prompt, and callers can trigger the same step themselves.
 */
import { NavigationContext } from '@react-navigation/native'
import noop from 'lodash/noop'
import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { location as locationService } from '#/platform/location'
import type { LocationPermission, Position } from '#/platform/location/types'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { rememberIfBlocked } from './blockedLocation'

const PROMPT_DELAY_MS = 1000
const POSITION_OPTIONS = { highAccuracy: true, timeoutMs: 10_000 }

type Permission = { status?: LocationPermission; isBlocked: boolean }

const isGranted = (status?: LocationPermission) => status === 'granted' || status === 'limited'

async function checkPermission(): Promise<Permission> {
  const status = await locationService.checkPermission()
  if (status === 'unavailable') return { status, isBlocked: false }
  // If the device's memory cannot be read or written, the status alone decides, and a plain denial
  // then counts as not blocked.
  return { status, isBlocked: await rememberIfBlocked(status).catch(() => status === 'blocked') }
}

/** The device's position. Without the permission, the customer is sent once to the screen that asks. */
export function useLocation({ onLoadDontCheckPermission = false } = {}) {
  const isEnabled = useFeatureBool('location-services')
  // Absent in the address sheet, which is no route.
  const screen = use(NavigationContext)
  const [{ status, isBlocked }, setPermission] = useState<Permission>({ isBlocked: false })
  const [location, setLocation] = useState<Position>()
  // Holds the timer and also marks that the prompt was scheduled. It is not reset after firing,
  // which limits the prompt to once per mount.
  const prompt = useRef<ReturnType<typeof setTimeout>>(undefined)

  async function checkPermissionCallback() {
    if (isEnabled) await checkPermission().then(setPermission, noop)
  }

  /** Finds the position if the customer already allows it, and never asks. */
  async function locateIfGranted() {
    // A refusal is not put into state, so it cannot set off the effect that prompts. A failed
    // check is ignored.
    if (isEnabled)
      await checkPermission().then((found) => isGranted(found.status) && setPermission(found), noop)
  }

  function updateLocation() {
    if (isGranted(status)) {
      locationService.currentPosition(POSITION_OPTIONS).then(setLocation, noop)
    } else if ((status === 'denied' || status === 'blocked') && prompt.current === undefined) {
      // A search that was restored beneath the menu or the checkout has nothing to ask.
      if (screen?.isFocused() === false) return
      // On Android the status can be "denied" while the remembered block is true, and the screen
      // must then be told "blocked".
      const permission = isBlocked ? 'blocked' : status
      prompt.current = setTimeout(() => navigate('requestLocation', { permission }), PROMPT_DELAY_MS)
    }
  }

  const checkOnLoad = useEffectEvent(checkPermissionCallback)
  useEffect(() => {
    if (onLoadDontCheckPermission || !isEnabled) return
    // Cancelled if the component unmounts or the options change before the next frame.
    const frame = requestAnimationFrame(() => void checkOnLoad())
    return () => cancelAnimationFrame(frame)
  }, [onLoadDontCheckPermission, isEnabled])

  useAppStateChange((appStatus) => {
    if (appStatus === 'active' && !onLoadDontCheckPermission) void checkPermissionCallback()
  })

  const actOnStatus = useEffectEvent(updateLocation)
  useEffect(() => {
    // A blocked permission does not prompt by itself, only when a caller runs updateLocation.
    // Since the dependencies are plain values, a new check with the same result does nothing
    // further.
    if (status && !isBlocked) actOnStatus()
  }, [status, isBlocked])

  // Leaving within the delay cancels the navigation.
  useEffect(() => () => clearTimeout(prompt.current), [])

  return { location, updateLocation, checkPermissionCallback, locateIfGranted }
}
