/*
 * Joins a product record to the general MenuCard. One choice, held by useCardChoice, feeds the
 * price, the surcharge, what the product screen preselects and what goes into the basket, so these
 * agree with each other. A change in a picker yields a new choice, which redraws the card and asks
 * for its price again.
 */
import { useEffectEvent, useLayoutEffect } from 'react'
import { usePricing } from '#/components/prices/usePricing'
import { useNavigateToProduct } from '#/features/product/useNavigateToProduct'
import type { ProductBrief, ProductChoice } from '#/ordering/menu/menuCategory'
import { ProductType } from '#/ordering/menu/menuItemKinds'
import { getExtraSurcharge } from '#/ordering/prices/voucherSurcharge'
import { useCountryConfig } from '#/services/market/ConfigContext'
import type { CardContext } from './CardContext'
import { CardPickers } from './CardPickers'
import { MenuCard } from './MenuCard'
import { useCardChoice } from './useCardChoice'

type Props = Omit<CardContext, 'onAddVoucher'> & { product: ProductBrief }

export function MenuProductCard(props: Props) {
  const { product, onAddToBasket, getBaseProductPrice } = props
  const { filtered = false, lineData, voucherSlot, voucherMenuType } = props
  const { WEB_UBO_URL } = useCountryConfig()
  const cardChoice = useCardChoice(product)
  const { choice } = cardChoice
  const { formattedPrice, formattedSalePrice, formattedPromoPrice } = useChoicePricing(choice)

  const isCustomisedOnCard = product.features?.inMenuCustomisation === true
  // A Portion that is customised in the menu gets neither the add button nor the select button, so
  // it is opened by its picture.
  const showAddButton = isCustomisedOnCard && product.type !== ProductType.Portion
  const openProduct = useNavigateToProduct({
    product,
    lineData,
    voucherSlot,
    filtered,
    voucherMenuType,
    preselectedCustomisableItems: {
      // Without pickers, nobody has chosen the crust.
      preselectedBase: showAddButton ? choice.base : undefined,
      preselectedSize: choice.size,
    },
  })
  // Follows the chosen size, and the same amount is both shown on the card and passed to the
  // basket.
  const extraSurcharge = getExtraSurcharge(getBaseProductPrice, product, choice.size)

  return (
    <MenuCard
      name={product.name}
      type={product.type}
      description={product.description}
      imageUrl={WEB_UBO_URL + product.smallImageUrl}
      price={formattedPrice}
      salePrice={formattedSalePrice}
      promoPrice={formattedPromoPrice}
      energy={product.energyKJ}
      productLegends={product.legends}
      onImagePress={openProduct}
      onButtonPress={() => onAddToBasket(choice, extraSurcharge)}
      showAddButton={showAddButton}
      showSelectButton={!isCustomisedOnCard}
      filtered={filtered}
      extraSurcharge={extraSurcharge}
    >
      {showAddButton && <CardPickers {...cardChoice} />}
    </MenuCard>
  )
}

/**
 * The answer to getPrice comes back through the other fields of usePricing, not from the call
 * itself. The quantity is left out, so the price shown does not grow with it.
 */
function useChoicePricing({ product, size, base, options }: ProductChoice) {
  const { getPrice, ...prices } = usePricing()
  // As an effect event this reads the latest values without being a dependency of the effect.
  const askForPrice = useEffectEvent(() => getPrice({ item: product, sizeCode: size, base, options }))
  // The options can be a new array on each draw even when the codes are the same. Joined into one
  // string they compare by content, so the price is asked for only after a real change.
  const optionCodes = options.join()

  // Before the paint, so that a recycled card never shows the last product's price.
  useLayoutEffect(() => askForPrice(), [product, size, base, optionCodes])

  return prices
}
