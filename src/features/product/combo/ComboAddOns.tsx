/*
 * Decides whether a product gets an add-ons card. The feature flag must be on and at least one
 * add-on must be found; the container then tracks the ticks and reports basket lines through
 * handleSelectedItems.
 */
import type { BasketLine } from '#/ordering/basket/basketRecords'
import type { CustomisedItem } from '#/ordering/product/customisedItem'
import { useFeatureBool } from '#/services/flags/useFeature'
import { ComboUpsellContainer } from './ComboUpsellContainer'
import { useComboUpsellItems } from './useComboUpsellItems'

type Props = { item: CustomisedItem; handleSelectedItems: (lines: BasketLine[]) => void }

/** The add-ons card, for a product that has any. */
export function ComboAddOns({ item, handleSelectedItems }: Props) {
  const isEnabled = useFeatureBool('ComboUpsell')
  const comboOfferItems = useComboUpsellItems(item.code)
  // Comes after the hooks, which must run in the same order on each render.
  if (!isEnabled || comboOfferItems.length === 0) return null

  return (
    <ComboUpsellContainer
      testID="combo-upsell"
      item={item}
      comboOfferItems={comboOfferItems}
      handleSelectedItems={handleSelectedItems}
    />
  )
}
