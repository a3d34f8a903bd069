import type { TFunction } from 'i18next'
import { getAlcoholRulesError } from '#/ordering/basket/getAlcoholRulesError'
import { getMinimumOrderError } from '#/ordering/basket/minimumOrder'
import type { RootState } from '#/state/rootReducer'
import { getBasket, getCoupons } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'

export enum BasketValidationErrorType {
  AlcoholRules,
  MinimumOrderValue,
  IncompleteVoucher,
}

type BasketFailure = { type: BasketValidationErrorType; message: string }

/** `t` is of the "checkout" namespace. */
type Options = { alcoholRulesApply: boolean; t: TFunction; locale: string }

/** The first rule that keeps a priced basket from payment, with its translated message. */
export function findBasketFailure(
  state: RootState,
  { alcoholRulesApply, t, locale }: Options,
): BasketFailure | undefined {
  const alcoholKey = getAlcoholRulesError(alcoholRulesApply, state.basketReducer.validationErrors)
  if (alcoholKey) return { type: BasketValidationErrorType.AlcoholRules, message: t(alcoholKey) }

  const { total, minimumPrice } = getBasket(state)
  const serviceMethod = selectBasketHeaderData(state)?.serviceMethod
  const store = selectSelectedCurrentStore(state)
  const belowMinimum = getMinimumOrderError(total, serviceMethod, store, minimumPrice, t, locale)
  if (belowMinimum) return { type: BasketValidationErrorType.MinimumOrderValue, message: belowMinimum }

  if (getCoupons(state).some(({ status }) => status === 'Incomplete'))
    return { type: BasketValidationErrorType.IncompleteVoucher, message: t('VoucherItemsMissing') }

  return undefined
}
