/*
 * Builds a store's menu as pages of sections of items, and answers lookups of one product or of
 * the half-and-half pizza. Each query first resolves the store and takes its products from
 * productsOf. The menu then walks the fixed page layout, fills each section with vouchers, the
 * half-and-half pizza or matching products, and drops what stays empty.
 */
import groupBy from 'lodash/groupBy'
import type {
  PortionMenuItemQueryVariables,
  ProductQueryVariables,
  ServiceMethodEnum,
} from '#/graphql/generated/types'
import { productsOf } from '../chain/productsOf'
import { LEGENDS, PAGES } from '../data/pages'
import { HALF_AND_HALF, type Product } from '../data/products'
import type { Voucher } from '../data/vouchers'
import { picturePath } from '../pictures/picturePath'
import { type Context, requireStore } from './Context'
import { halfAndHalfItem, itemMedia, legend, type MenuContext, productItem } from './menuItems'

const voucherItem = ({ code, name, description }: Voucher) => ({
  __typename: 'VoucherMenuItemOld',
  type: 'Voucher',
  code,
  media: itemMedia(picturePath('vouchers', code), name, description),
})

function productItems(products: Product[], menu: MenuContext) {
  // Products of one variety share a group, and the others are grouped under their own code. Two
  // flavours with a plain side between them give two items: the variety, standing where its first
  // flavour stood, and then the side.
  return Object.values(groupBy(products, ({ variety, code }) => variety ?? code)).map((group) => {
    const [first] = group
    const items = group.map((product) => productItem(product, menu))
    // Without a variety the group's key was the product code, so its first item stands for the
    // group. A variety is wrapped even when it has a single flavour, and takes its code and
    // picture from the first one.
    if (!first?.variety) return items[0]
    const { variety, code } = first
    return {
      __typename: 'VarietyMenuItemOld',
      type: 'Variety',
      code: `VARIETY.${code}`,
      media: itemMedia(picturePath('products', code), variety, 'Choose your flavour.'),
      items,
      legends: [],
      disclaimers: [],
    }
  })
}

export const menuQueries = {
  menuTransitional(
    { storeNo, serviceMethod }: { storeNo: number; serviceMethod: ServiceMethodEnum },
    context: Context,
  ) {
    const { state, market } = context
    const store = requireStore(context, storeNo)
    const products = productsOf(state, store)
    const menu = { market, serviceMethod }

    // The section is a page code and a section key joined by a dot, and has to equal a product's
    // section field exactly for that product to appear.
    function itemsOf(section: string) {
      if (section === 'Menu.Deal.Bundles')
        return state.data.vouchers.filter(({ pictured }) => pictured).map(voucherItem)
      // Japan's menu leaves the half-and-half pizza out; there the app asks for it separately.
      if (section === 'Menu.Pizza.Halves')
        return market.code === 'JP' ? [] : [halfAndHalfItem(products, menu)]
      return productItems(
        products.filter((product) => product.section === section),
        menu,
      )
    }

    // Empty sections are removed here first, so that the filter on pages below can tell when a
    // page has nothing left.
    const pages = PAGES.map(({ code, name, sections }) => {
      const image = { url: picturePath('pages', code), altText: name }
      return {
        code,
        media: { name, colour: '#ffffff', logo: image, banner: image },
        sections: Object.entries(sections)
          .map(([key, title]) => ({
            code: `${code}.${key}`,
            media: { name: title },
            items: itemsOf(`${code}.${key}`),
          }))
          .filter(({ items }) => items.length > 0),
        legends: [],
        disclaimers: [],
      }
    })

    return {
      pages: pages.filter(({ sections }) => sections.length > 0),
      legends: Object.keys(LEGENDS).map(legend),
      disclaimers: ['The average adult daily energy intake is 8700 kJ.'],
      termsAndConditionsAndPrivacyPolicy: 'Prices and products vary by store. Pictures are for illustration.',
    }
  },

  // There is no check on the market here, because the Japanese app gets its half-and-half pizza
  // through this query. Other product codes give null, but the store is still looked up first.
  portionMenuItem({ storeNo, serviceMethod, productCode }: PortionMenuItemQueryVariables, context: Context) {
    const products = productsOf(context.state, requireStore(context, storeNo))
    return productCode === HALF_AND_HALF.code
      ? halfAndHalfItem(products, { ...context, serviceMethod })
      : null
  },

  product({ storeNo, productCode }: ProductQueryVariables, context: Context) {
    // The search covers this store's products alone, so a code that another store sells gives null
    // here.
    const product = productsOf(context.state, requireStore(context, storeNo)).find(
      ({ code }) => code === productCode,
    )
    if (!product) return null
    const image = { uri: picturePath('products', product.code), altText: product.name }
    return {
      code: product.code,
      legends: (product.legends ?? []).map(legend),
      media: {
        name: { value: product.name },
        description: { value: product.description },
        smallImage: image,
        largeImage: image,
      },
    }
  },
}
