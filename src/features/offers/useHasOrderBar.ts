import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { getBasketItemsCount } from '#/state/selectors/basketSelectors'

/** Whether the menu and the offers tab show the order bar. */
export function useHasOrderBar(): boolean {
  const hasItems = useAppSelector((state) => getBasketItemsCount(state) > 0)
  return useFeatureBool('ShowOmniBarOnEmptyCart') || hasItems
}
