import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import { useStampOrderTime } from './useStampOrderTime'

/** What the basket button of a menu's order bar does. */
export function useViewBasket() {
  const stampOrderTime = useStampOrderTime()
  const navigateToBasket = useNavigateToBasket()

  return function viewBasket() {
    stampOrderTime()
    navigateToBasket(true)
  }
}
