import { useEffect } from 'react'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { selectForceUpgradeError } from '#/state/selectors/sessionSelectors'

/** While this version is no longer served, every change of screen ends on the upgrade sheet. */
export function useForceUpgrade(): void {
  const isForcedByFlag = useFeatureBool('NativeAppForceUpgrade', false)
  const isForcedByBackend = useAppSelector(selectForceUpgradeError)
  const isForced = isForcedByFlag || isForcedByBackend

  useEffect(() => {
    if (!isForced) return
    return navigationRef.addListener('state', () => {
      if (navigationRef.getCurrentRoute()?.name !== 'forceUpgrade')
        requestAnimationFrame(() => navigate('forceUpgrade'))
    })
  }, [isForced])
}
