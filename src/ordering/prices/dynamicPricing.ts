import type {
  PricePortion,
  PriceProduct,
  PriceProductQuery,
  PriceProductQueryVariables,
} from '#/graphql/generated/types'
import { ProductType } from '../menu/menuItemKinds'
import type { BasketHeaderData, ServiceMethod } from '../order/orderHeader'
import { getFormattedPrice } from './getFormattedPrice'
import { hasCustomisations, type BasketLineData, type PricingPortion } from './pricingLine'
import type { ProductPricing } from './productPricing'

/** For a delivery in Australia or New Zealand, the backend is never asked for a product's price. */
export function isAnzDelivery(market: string, serviceMethod: ServiceMethod | undefined): boolean {
  return (market === 'AU' || market === 'NZ') && serviceMethod === 'Delivery'
}

/** For a line without a menu price: whether to ask the backend, given the prices shown until now. */
export function shouldFetchPrice(
  line: BasketLineData,
  shown: ProductPricing,
  order: { isAnzDelivery: boolean; salePriceForPickup: boolean },
): boolean {
  if (order.isAnzDelivery) return false
  return (
    hasCustomisations(line) ||
    shown.formattedPrice !== null ||
    (shown.formattedSalePrice !== null && order.salePriceForPickup)
  )
}

/** Pricing reads the store's clock time, and expects it labelled as UTC. */
function removeOffset(time: string | null | undefined): string | undefined {
  return time ? time.replace(/\.\d{3}/, '').replace(/\+.*/, '+00:00') : undefined
}

const oneOf = (componentCode: string) => ({ quantity: 1, componentCode })

function toPricePortion({ productCode, sauce, toppings, options }: PricingPortion): PricePortion {
  return {
    productCode,
    sauces: sauce ? [oneOf(sauce)] : [],
    toppings: toppings?.map(({ componentCode, quantity }) => ({ componentCode, quantity })) ?? [],
    options: options?.map(oneOf) ?? [],
  }
}

function toPricePortions({
  item,
  portions,
  sauce,
  toppings,
  options,
}: BasketLineData): PricePortion[] | undefined {
  if (item?.type === ProductType.Portion) {
    return portions?.every((half) => half != null) ? portions.map(toPricePortion) : undefined
  }
  if (!item || !(sauce || toppings || options)) return undefined
  return [toPricePortion({ productCode: item.code, sauce, toppings, options })]
}

export function mapBasketLineDataToProduct(line: BasketLineData): PriceProduct {
  return {
    quantity: 1,
    productCode: line.item?.code ?? '',
    productSizeCode: line.sizeCode || line.item?.defaultSize?.code || '',
    crusts: line.base ? [oneOf(line.base)] : [],
    portions: toPricePortions(line),
  }
}

/** The variables of the price query; nothing without a store, a service method and a product. */
export function buildPriceProductRequest(
  line: BasketLineData,
  header: BasketHeaderData | undefined,
  salePriceForPickup: boolean,
): PriceProductQueryVariables | undefined {
  if (!header?.storeNo || !header.serviceMethod || !line.item?.code) return undefined
  return {
    storeNo: header.storeNo,
    withSalePrice: header.serviceMethod === 'Pickup' && salePriceForPickup,
    orderTime: removeOffset(header.time),
    delivered: header.serviceMethod === 'Delivery',
    product: mapBasketLineDataToProduct(line),
  }
}

/** The backend counts `total`, and only `total`, in hundredths. */
export function getServerPricing(
  answer: NonNullable<PriceProductQuery['priceProduct']>,
  locale: string,
): ProductPricing {
  return {
    formattedPrice: getFormattedPrice(answer.total / 100, locale),
    formattedSalePrice: getFormattedPrice(answer.salePrice, locale),
    formattedPromoPrice: answer.displayPromoTotal,
  }
}
