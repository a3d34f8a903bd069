import { useIsKeyboardUp } from '#/platform/keyboard/useIsKeyboardUp'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { getBasketItemsCount } from '#/state/selectors/basketSelectors'

/** Whether the menu and the offers tab show the order bar. */
export function useHasOrderBar(): boolean {
  const hasItems = useAppSelector((state) => getBasketItemsCount(state) > 0)
  const showsWhenEmpty = useFeatureBool('ShowOmniBarOnEmptyCart')
  const isKeyboardUp = useIsKeyboardUp()
  return (hasItems || showsWhenEmpty) && !isKeyboardUp
}
