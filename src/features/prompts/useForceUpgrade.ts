import { useEffect } from 'react'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'
import { useAppSelector } from '#/state/hooks'
import { selectForceUpgradeError } from '#/state/selectors/sessionSelectors'

/** While this version is no longer served, every change of screen ends on the upgrade sheet. A payment ends first. */
export function useForceUpgrade(): void {
  const isForcedByFlag = useFeatureBool('NativeAppForceUpgrade')
  const isForcedByBackend = useAppSelector(selectForceUpgradeError)
  const isForced = isForcedByFlag || isForcedByBackend

  useEffect(() => {
    if (!isForced) return
    return navigationRef.addListener('state', () => {
      if (navigationRef.getCurrentRoute()?.name !== 'forceUpgrade' && !paymentStage())
        requestAnimationFrame(() => navigate('forceUpgrade'))
    })
  }, [isForced])
}
