import type { SwapSetProductsQuery } from '#/graphql/generated/types'
import type { MenuItem, MenuLegendOld, ProductMenuItemOld, ProductSize } from './menuRecords'

/** A product that may fill a voucher's slot. */
export type SwapSetProduct = NonNullable<SwapSetProductsQuery['swapSetProducts']>[number]

/** The product whose price a voucher's surcharge is measured against. */
export type BaseProduct = NonNullable<SwapSetProduct['baseProduct']>

/** Present only in the voucher category. */
type VoucherSurcharge = Partial<Pick<SwapSetProduct, 'hasSurcharge' | 'surcharge'>>

/** The dips and the like that fill a product's numbered slots. */
export type OptionSet = {
  options: { code: string; name: string; price: number | null }[]
  defaultOptions: { code: string; quantity: number }[]
  minOptions?: number
  maxOptions?: number
}

export type BriefBase = { code: string; name: string }

export type BriefSize = Partial<Pick<ProductSize, 'price' | 'salePrice' | 'promoPrice'>> &
  VoucherSurcharge & { code: string; name: string; bases: BriefBase[]; defaultBaseCode?: string }

/** A menu item as a card shows it. A voucher has only its code, type, texts and images. */
export type ProductBrief = Partial<OptionSet> &
  VoucherSurcharge & {
    code: string
    type: MenuItem['type']
    name: string
    description?: string | null
    imageUrl: string
    smallImageUrl: string
    price?: number | null
    energyKJ?: number | null
    legends?: MenuLegendOld[]
    sizes?: BriefSize[]
    basesBySize?: Record<string, BriefBase[]>
    defaultSize?: Partial<BriefSize> & Pick<BriefSize, 'bases'>
    defaultBaseCode?: string
    features?: ProductMenuItemOld['features']
    baseProduct?: BaseProduct
  }

export type MenuRange = { title: string; products: ProductBrief[] }

export type MenuCategory = { code: string; name: string; ranges: MenuRange[] }

/** What a card or an offer asks to have added. An empty size or crust leaves it to the backend. */
export type ProductChoice = {
  product: ProductBrief
  quantity: number
  size: string
  base: string
  /** One code for each option slot, in slot order. */
  options: string[]
}
