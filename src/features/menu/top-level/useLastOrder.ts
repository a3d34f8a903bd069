import { useMutation } from '@apollo/client/react'
import noop from 'lodash/noop'
import { useEffect, useEffectEvent } from 'react'
import { validateBasketMutation } from '#/graphql/generated/documents'
import type { Basket } from '#/ordering/basket/basketRecords'
import { buildValidateBasketHeader, mapBasketToValidateBasket } from '#/ordering/basket/validateBasketRequest'
import { timeBasedUuid } from '#/platform/uuid'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useAppSelector } from '#/state/hooks'
import { selectLastBasket, selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectHeaderAtChosenTime } from '#/state/selectors/orderSelectors'

/** The last order's products, priced for the present order. Nothing unless the backend accepts them all. */
export function useLastOrder(): { basket: Basket } | undefined {
  const isEnabled = useFeatureBool('StoreMenuOrderAgain')
  const usesNewAddressModel = useFeatureBool('UseNewAddressModel')
  const { locale } = useLanguage()
  const lastBasket = useAppSelector(selectLastBasket)
  const headerData = useAppSelector(selectHeaderAtChosenTime)
  const address = useAppSelector(selectSelectedDeliveryAddress)
  const [validate, { data }] = useMutation(validateBasketMutation, { fetchPolicy: 'no-cache' })

  const priceAgain = useEffectEvent(() => {
    const header = buildValidateBasketHeader(headerData, address, usesNewAddressModel)
    if (!lastBasket || !header) return
    const variables = {
      culture: locale,
      input: {
        id: timeBasedUuid(),
        header,
        body: { lines: mapBasketToValidateBasket(lastBasket.lines) },
      },
    }
    // The link chain reports a failure; here it only means that there is nothing to offer.
    validate({ variables }).catch(noop)
  })

  useEffect(() => {
    if (isEnabled) priceAgain()
  }, [isEnabled, lastBasket, address, headerData?.serviceMethod, headerData?.time, headerData?.storeNo])

  const answer = data?.validateBasket
  return answer?.basket && !answer.validationErrors?.length ? { basket: answer.basket } : undefined
}
