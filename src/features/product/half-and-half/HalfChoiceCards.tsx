/*
 * Lists the size, crust and sauce cards of a half-and-half pizza. Each card reads its options from
 * the shared portion through a mapping function and reports a choice to the matching handler of
 * the draft, which owns the state.
 */
import { useTranslation } from 'react-i18next'
import { mapMenuItemToCrustItemData } from '#/ordering/product/crusts'
import { mapMenuItemToPortionSauceItemData } from '#/ordering/product/halfNHalf'
import { mapMenuItemToSizeItemData } from '#/ordering/product/sizes'
import { CrustIcon } from '../customise/CrustIcon'
import { CustomisationCard } from '../customise/CustomisationCard'
import { SauceIcon } from '../customise/SauceIcon'
import { SizeIcon } from '../customise/SizeIcon'
import type { HalfPizzaDraft } from './useHalfPizza'

/** The choices that hold for the whole pizza. */
export function HalfChoiceCards({ draft }: { draft: HalfPizzaDraft }) {
  const { t } = useTranslation('menu')
  const { portion, left, right, hasSharedSauce } = draft
  // Every card works on the portion and not on a half, so a choice here applies to both sides.
  const card = { changableItem: portion, startCollapsed: true }

  // A single size leaves nothing to choose, so its card is dropped. The sauce card also needs both
  // halves, because its options are mapped from the two products together; it stays hidden until
  // the second half is chosen.
  return (
    <>
      {portion.sizes.length > 1 && (
        <CustomisationCard
          {...card}
          testID="half-scroller-size"
          primaryTitle={t('Size')}
          mapMenuItemToItemData={mapMenuItemToSizeItemData}
          renderItem={SizeIcon}
          onItemSelected={draft.onSizeSelected}
        />
      )}
      <CustomisationCard
        {...card}
        testID="half-scroller-crust"
        primaryTitle={t('Crust')}
        mapMenuItemToItemData={mapMenuItemToCrustItemData}
        renderItem={CrustIcon}
        onItemSelected={draft.onCrustSelected}
      />
      {hasSharedSauce && left && right && (
        <CustomisationCard
          {...card}
          testID="half-scroller-sauce"
          primaryTitle={t('Sauce')}
          mapMenuItemToItemData={mapMenuItemToPortionSauceItemData(left, right)}
          renderItem={SauceIcon}
          onItemSelected={draft.onSauceSelected}
        />
      )}
    </>
  )
}
