/*
 * Turns a product and its opening details into a function that navigates to it: a portion goes to
 * the half-and-half screen, any other type to the product screen.
 */
import { ProductType } from '#/ordering/menu/menuItemKinds'
import { navigate } from '#/services/routing/navigationRef'
import type { ProductRouteParams } from './routeParams'

type Target = Pick<
  ProductRouteParams,
  'filtered' | 'lineData' | 'voucherSlot' | 'voucherMenuType' | 'preselectedCustomisableItems'
> & { product: { code: string; type?: string } }

/** Gives the function that opens a product on the screen that suits its kind. */
export function useNavigateToProduct({ product, voucherMenuType, ...opening }: Target): () => void {
  return () => {
    const params = { ...opening, itemCode: product.code }
    // This route is nested in a navigator of the same name, so its parameters go one level down.
    // They leave out voucherMenuType.
    if (product.type === ProductType.Portion) navigate('halfAndHalf', { screen: 'halfAndHalf', params })
    else navigate('product', { ...params, voucherMenuType })
  }
}
