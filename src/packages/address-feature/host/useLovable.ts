import { useFeatures } from '../contexts/AddressFeatureContext'

/** Whether orders start from the home sheet. */
export function useLovable(): boolean {
  const { devToggleEnabled, featureEnabled } = useFeatures()
  const [toggledOn] = devToggleEnabled('lovable-home')
  const [flaggedOn] = featureEnabled('LovableHome')
  return toggledOn || flaggedOn
}
