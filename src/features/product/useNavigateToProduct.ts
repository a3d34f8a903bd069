import { ProductType } from '#/ordering/menu/menuItemKinds'
import { navigate } from '#/services/routing/navigationRef'
import { usePortionSides } from './draft/PortionSidesContext'
import type { ProductRouteParams } from './routeParams'

type Target = Pick<
  ProductRouteParams,
  'filtered' | 'lineData' | 'voucherMenuType' | 'preselectedCustomisableItems'
> & { product: { code: string; type?: string } }

/** Gives the function that opens a product on the screen that suits its kind. */
export function useNavigateToProduct({ product, filtered, lineData, ...choices }: Target): () => void {
  const { setLeftItem, setRightItem } = usePortionSides()

  return () => {
    setRightItem(undefined)
    setLeftItem(undefined)

    const params = { filtered, lineData, itemCode: product.code }
    if (product.type === ProductType.Portion) navigate('halfAndHalf', { screen: 'halfAndHalf', params })
    else navigate('product', { ...params, ...choices })
  }
}
