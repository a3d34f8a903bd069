/*
 * Draws the collapsed cards on which a customer changes the size, crust, sauce or options of the
 * product being drafted. Each card hands the draft's item to CustomisationCard, together with a
 * mapper for its kind of choice and the icon component that draws one. A selection goes straight
 * to a handler of the draft, so the cards keep no state here and show whatever item the draft
 * holds next.
 */
import { useTranslation } from 'react-i18next'
import { getIsPasta } from '#/ordering/menu/menuLookups'
import { mapMenuItemToCrustItemData } from '#/ordering/product/crusts'
import { mapMenuItemToNonPizzaSauceItemData } from '#/ordering/product/options'
import { mapMenuItemToSauceItemData } from '#/ordering/product/sauces'
import { mapMenuItemToSizeItemData } from '#/ordering/product/sizes'
import { useAppSelector } from '#/state/hooks'
import { CrustIcon } from '../customise/CrustIcon'
import { CustomisationCard } from '../customise/CustomisationCard'
import { NonPizzaSauceIcon } from '../customise/NonPizzaSauceIcon'
import { SauceIcon } from '../customise/SauceIcon'
import { SizeIcon } from '../customise/SizeIcon'
import type { ProductDraft } from '../draft/useProductDraft'

type Props = { draft: ProductDraft }

export function SizeCard({ draft }: Props) {
  const { t } = useTranslation('menu')

  return (
    <CustomisationCard
      testID="product-customisation-size"
      primaryTitle={t('Size')}
      changableItem={draft.item}
      mapMenuItemToItemData={mapMenuItemToSizeItemData}
      renderItem={SizeIcon}
      onItemSelected={draft.onSizeSelected}
      startCollapsed
    />
  )
}

export function CrustCard({ draft }: Props) {
  const { t } = useTranslation('menu')
  const menu = useAppSelector((state) => state.menuReducer.menu)
  // Pasta shares the crust card: its base is mapped, drawn and selected just as a crust is, and
  // only the title and the test id differ.
  const isPasta = getIsPasta(menu, draft.item)

  return (
    <CustomisationCard
      testID={`product-customisation-${isPasta ? 'pastabase' : 'crust'}`}
      primaryTitle={isPasta ? t('PastaBase') : t('Crust')}
      changableItem={draft.item}
      mapMenuItemToItemData={mapMenuItemToCrustItemData}
      renderItem={CrustIcon}
      onItemSelected={draft.onCrustSelected}
      startCollapsed
    />
  )
}

export function SauceCard({ draft }: Props) {
  const { t } = useTranslation('menu')

  return (
    <CustomisationCard
      testID="product-customisation-sauce"
      primaryTitle={t('Sauce')}
      changableItem={draft.item}
      mapMenuItemToItemData={mapMenuItemToSauceItemData}
      renderItem={SauceIcon}
      onItemSelected={draft.onSauceSelected}
      startCollapsed
    />
  )
}

export function OptionCards({ draft }: Props) {
  const { t } = useTranslation('menu')

  // One card for each slot, and none when there are no slots. The key is the position and not the
  // code, so two slots with the same code stay apart, and a slot keeps its card when its code
  // changes. With slots ['A', 'A'] the second card maps and selects for slot 1.
  return draft.slots.map((code, slot) => (
    <CustomisationCard
      key={slot}
      testID={`product-customisation-non-pizza-sauce-${slot}`}
      primaryTitle={t('Option')}
      changableItem={draft.item}
      mapMenuItemToItemData={mapMenuItemToNonPizzaSauceItemData(code, slot)}
      renderItem={NonPizzaSauceIcon}
      onItemSelected={draft.onNonPizzaSauceSelected(slot)}
      startCollapsed
    />
  ))
}
