import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useState, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import type { MenuCategory } from '#/ordering/menu/menuCategory'
import { useFeatureBool } from '#/services/flags/useFeature'
import type { CardContext } from '../cards/CardContext'
import { CategoryHeader } from './CategoryHeader'
import { CategoryRow } from './CategoryRow'
import { formatMenuItems, type MenuRow } from './formatMenuItems'
import { getSearchCategory } from './getSearchCategory'

const HALF_AND_HALF_RANGE = 'Make Your Own'
const ESTIMATED_ROW_HEIGHT = 300

// A search replaces all the rows; holding on to one of them would scroll the search box away.
const NO_SCROLL_ANCHOR = { disabled: true }

const getRowType = (row: MenuRow) => row.type

/** The lists that have been built, by category code. */
export type ListRefs = Map<string, FlashListRef<MenuRow> | null>

type Props = CardContext & {
  category?: MenuCategory
  allCategories: MenuCategory[]
  footer?: ReactElement
  listRefs?: ListRefs
}

export function MenuCategoryContainer(props: Props) {
  const { category, allCategories, footer, listRefs } = props
  const { onAddToBasket, onAddVoucher, getBaseProductPrice } = props
  const { filtered, lineData, voucherSlot, voucherMenuType } = props
  const { t } = useTranslation('menu')
  const hidesHalfAndHalf = useFeatureBool('HideHalfnHalfMenuItem')
  const [query, setQuery] = useState('')
  if (!category) return null

  const { ranges } = getSearchCategory(category, query, t)
  const rows = formatMenuItems(
    ranges.filter(({ title }) => !hidesHalfAndHalf || title !== HALF_AND_HALF_RANGE),
  )
  // Gathered by name rather than as the rest of the props, so that it stays one object while they do not change.
  const context = {
    onAddToBasket,
    onAddVoucher,
    filtered,
    lineData,
    voucherSlot,
    voucherMenuType,
    getBaseProductPrice,
  }

  return (
    <FlashList
      testID="menu-category-container.sectionList"
      ref={(list) => void listRefs?.set(category.code, list)}
      data={rows}
      getItemType={getRowType}
      renderItem={({ item }) => <CategoryRow row={item} context={context} />}
      drawDistance={ESTIMATED_ROW_HEIGHT}
      maintainVisibleContentPosition={NO_SCROLL_ANCHOR}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={
        <CategoryHeader
          code={category.code}
          allCategories={allCategories}
          context={context}
          onSearch={setQuery}
        />
      }
      ListFooterComponent={footer}
    />
  )
}
