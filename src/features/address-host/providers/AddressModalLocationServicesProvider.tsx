import { type PropsWithChildren, useLayoutEffect, useRef } from 'react'
import { AddressLocationServicesContext } from '#/packages/address-feature/contexts/AddressLocationServicesContext'
import { useModalNavigation } from '#/packages/address-feature/contexts/AddressNavigationContext'
import { ClaimPermissionCheckContext, useCurrentLocationServiceModal } from '../adapters/locationAdapters'

const SHEET_LOCATION = { useCurrentLocationService: useCurrentLocationServiceModal }

/** Each scene of the sheet asks for the location permission once, however many of its parts want it. */
export function AddressModalLocationServicesProvider({ children }: PropsWithChildren) {
  const { currentScene } = useModalNavigation()
  const permissionCalledCurrentScene = useRef(false)

  // A layout effect, so that it runs before the effects of the new scene.
  useLayoutEffect(() => {
    permissionCalledCurrentScene.current = false
  }, [currentScene])

  function claimPermissionCheck() {
    const isFirst = !permissionCalledCurrentScene.current
    permissionCalledCurrentScene.current = true
    return isFirst
  }

  return (
    <ClaimPermissionCheckContext value={claimPermissionCheck}>
      <AddressLocationServicesContext value={SHEET_LOCATION}>{children}</AddressLocationServicesContext>
    </ClaimPermissionCheckContext>
  )
}
