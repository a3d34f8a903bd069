import { useNavigation } from '@react-navigation/native'
import noop from 'lodash/noop'
import { useRef } from 'react'
import { saveUserBLockedLocation } from '#/features/order-start/location/blockedLocation'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { links } from '#/platform/links'
import { location } from '#/platform/location'
import { useReportLocationServices } from './useReportLocationServices'

/** The actions of the location sheet. Each ends by closing it. */
export function useLocationRequest() {
  const navigation = useNavigation()
  const { reportLocationServiceEnabled, reportLocationServiceDisabled } = useReportLocationServices()
  const isInSettings = useRef(false)

  /** An answer can come after the sheet has gone, and must not close the screen that was beneath it. */
  function close() {
    if (navigation.isFocused()) navigation.goBack()
  }

  async function requestPermission() {
    const permission = await location.requestPermission().catch(noop)
    if (permission === 'blocked') {
      await reportLocationServiceDisabled()
      await saveUserBLockedLocation(true).catch(noop)
    } else if (permission === 'granted' || permission === 'limited') {
      await reportLocationServiceEnabled()
    }
    close()
  }

  function openSettings() {
    isInSettings.current = true
    links.openSettings().catch(noop)
  }

  useAppStateChange((status) => {
    if (status !== 'active' || !isInSettings.current) return
    isInSettings.current = false
    void requestPermission()
  })

  return { requestPermission: () => void requestPermission(), openSettings, close }
}
