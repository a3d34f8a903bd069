/*
 * Stacks the offers, the upgrade notice and the search box above a category's rows. The offers are
 * there whatever the flags say, while the notice and the box depend on them. Offers add to the
 * basket through the same callbacks as the cards, and a search goes up through onSearch.
 */
import { useIsFocused } from '@react-navigation/native'
import { OfferManager } from '#/features/offers/banners/OfferManager'
import type { MenuCategory } from '#/ordering/menu/menuCategory'
import { useFeatureBool } from '#/services/flags/useFeature'
import type { CardContext } from '../cards/CardContext'
import { useUpgradeStyle } from '../cards/useUpgradeStyle'
import { MenuSearchBox } from './MenuSearchBox'
import { UpgradeNotice } from './UpgradeNotice'

type Props = {
  code: string
  allCategories: MenuCategory[]
  context: CardContext
  onSearch: (text: string) => void
}

/** What stands above a category's first row. */
export function CategoryHeader({ code, allCategories, context, onSearch }: Props) {
  const isFocused = useIsFocused()
  const hasSearch = useFeatureBool('StoreMenuProductSearch')
  // Outside a voucher menu this is 'none', so the notice cannot appear there.
  const upgradeStyle = useUpgradeStyle(context.filtered)

  return (
    <>
      <OfferManager
        testID="offer-manager"
        locationCode={code}
        categories={allCategories}
        onAddToBasket={context.onAddToBasket}
        onAddVoucher={context.onAddVoucher}
        shouldShowAutoPopup={isFocused}
      />
      {upgradeStyle === 'word' && <UpgradeNotice />}
      {hasSearch && <MenuSearchBox onSearch={onSearch} />}
    </>
  )
}
