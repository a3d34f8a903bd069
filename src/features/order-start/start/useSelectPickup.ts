import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/**
 * Gives the function that makes the order a pickup, with the market's discounts for one. The two newer address
 * searches leave the discounts out on purpose, and dispatch `selectServiceMethod` themselves.
 */
export function useSelectPickup() {
  const dispatch = useAppDispatch()
  const allowAutoExclusiveCoupon = useFeatureBool('AutoExclusiveCouponForPickup')
  const withSalePrice = useFeatureBool('SalePriceForPickup')

  return () =>
    void dispatch(
      rootActions.selectServiceMethod({ serviceMethod: 'Pickup', allowAutoExclusiveCoupon, withSalePrice }),
    )
}
