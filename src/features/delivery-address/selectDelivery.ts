import { rootActions } from '#/state/rootActions'

/** The action that makes the order a delivery, which has none of pickup's discounts. */
export const selectDelivery = () =>
  rootActions.selectServiceMethod({
    serviceMethod: 'Delivery',
    allowAutoExclusiveCoupon: false,
    withSalePrice: false,
  })
