import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { isProductMenuItem } from '#/ordering/menu/menuItemKinds'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppSelector } from '#/state/hooks'
import { ProductScene } from './screen/ProductScene'
import { useCloseScreenAndAbove } from './screen/useCloseScreenAndAbove'
import { useRouteMenuStackParams } from './screen/useRouteMenuStackParams'

/** The product screen for the product that the route names. It closes when there is none. */
export function CacheableConnectedProductScene() {
  const { t } = useTranslation('menu')
  const { showSnackbar } = useSnackbar()
  const closeScreenAndAbove = useCloseScreenAndAbove()
  const { itemCode, item, lineData, voucherMenuType, preselectedCustomisableItems } =
    useRouteMenuStackParams()
  const menuItems = useAppSelector((state) => state.menuReducer.menuItems)

  const named = itemCode && menuItems ? menuItems[itemCode] : item
  const product = isProductMenuItem(named) ? named : undefined
  const isMissing = !product

  const leave = useEffectEvent(() => {
    closeScreenAndAbove()
    // A route restored at launch comes before the menu, which may well have the product.
    if (itemCode && !menuItems) return
    const message = t(
      'productNotAvailable',
      'Sorry, unfortunately the product you are looking for is not available',
    )
    showSnackbar({ type: 'error', message })
  })
  useEffect(() => {
    if (isMissing) leave()
  }, [isMissing])

  if (!product) return null

  // Navigating to the open screen only changes its parameters; another subject needs a fresh draft.
  const subject = JSON.stringify([product.code, lineData, voucherMenuType, preselectedCustomisableItems])
  return <ProductScene key={subject} product={product} />
}
