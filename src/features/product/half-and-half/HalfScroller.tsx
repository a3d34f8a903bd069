/*
 * Shows the pizza being built, with its price, two half cards and choices, and turns it into a
 * basket line when the customer completes it. The draft comes from useHalfPizza, and every card
 * reads from it or calls back into it, so a change to a half or a size reaches the price by way of
 * the next draw. The bottom bar supplies the quantity, save builds the line, and the parent's
 * addToOrder takes it from there.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View, type TextStyle } from 'react-native'
import { ProductPricingDetails } from '#/components/prices/ProductPricingDetails'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { getProductDefaultSize } from '#/ordering/product/sizes'
import { alerts } from '#/platform/alerts'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { useFeatureBool } from '#/services/flags/useFeature'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { ComboAddOns } from '../combo/ComboAddOns'
import { buildBasketLineData } from '../draft/pricingLines'
import type { PortionDraft } from '../draft/ProductItemContext'
import { useLinePrice } from '../draft/useLinePrice'
import { ProductNutritionalCard } from '../nutrition/ProductNutritionalCard'
import { BottomBar } from '../order/BottomBar'
import { buildBasketLine } from '../order/buildBasketLine'
import { useReportAddToCart } from '../order/useReportAddToCart'
import { ProductTermsCollapsableCard } from '../ProductTermsCollapsableCard'
import { HalfCard } from './HalfCard'
import { HalfChoiceCards } from './HalfChoiceCards'
import type { HalfPizza } from './halfPizza'
import { useHalfPizza } from './useHalfPizza'

/**
 * Sets both the order in which the cards are drawn and the keys under which the draft holds the
 * halves.
 */
const SIDES = ['left', 'right'] as const

type Props = {
  /** The pizza with the choices that the screen opens with. */
  item: PortionDraft
  /**
   * The quantity of the line being edited; undefined for a new pizza.
   */
  quantity?: number
  isEditing: boolean
  addToOrder: (line: BasketLine) => void
  handleSelectedItems: (lines: BasketLine[]) => void
}

/**
 * Prices the pizza as it stands, so a half not yet chosen is passed on as undefined.
 */
function HalfPrice({ portion, left, right, style }: HalfPizza & { style: TextStyle }) {
  const defaultSize = getProductDefaultSize(portion)
  const { price, promoPrice } = useLinePrice(buildBasketLineData(portion, defaultSize, left, right))
  // The check comes after the price hook, because hooks must run in the same order on every draw.
  if (!defaultSize?.price) return null

  return (
    <ProductPricingDetails
      testID={`label-price-product-${portion.code}`}
      price={price}
      promoPrice={promoPrice}
      style={style}
    />
  )
}

export function HalfScroller({ item, quantity, isEditing, addToOrder, handleSelectedItems }: Props) {
  const { t } = useTranslation('half-n-half')
  const reportAddToCart = useReportAddToCart()
  const hasTerms = useFeatureBool('ProductTerms')
  const styles = useStyles({ topInset: useSafeAreaInsets().top })
  // Never set back here: once saved, the bottom bar is told so for as long as this screen stays
  // mounted.
  const [isSaved, setIsSaved] = useState(false)
  const draft = useHalfPizza(item, isEditing)
  const { portion, left, right } = draft

  function save(chosenQuantity: number) {
    // The bar can still call this with a half missing, so the alert answers the press and nothing
    // is saved or reported.
    if (!left || !right) {
      alerts.show(t('Pizza incomplete'), t('Pizza incomplete alert body'), [{ text: t('OK') }])
      return
    }
    // Marked as saved before the line is handed over, since the parent may close this screen in
    // response.
    setIsSaved(true)
    addToOrder(buildBasketLine(chosenQuantity, portion, left, right))
    // Saving an edit changes a line that is already in the basket, so only a new pizza is reported
    // as added.
    if (!isEditing) reportAddToCart(portion)
  }

  return (
    <>
      <ScrollView testID="half-scroller" contentContainerStyle={styles.content}>
        <View style={styles.price}>
          <HalfPrice portion={portion} left={left} right={right} style={styles.priceText} />
        </View>
        <View style={styles.halves}>
          {SIDES.map((side) => (
            <HalfCard
              key={side}
              side={side}
              item={draft[side]}
              onEditPress={() => draft.onEditPizzaPress(side)}
              onActionPress={() => draft.onActionPress(side)}
            />
          ))}
        </View>
        <HalfChoiceCards draft={draft} />
        <ComboAddOns item={portion} handleSelectedItems={handleSelectedItems} />
        <ProductNutritionalCard />
        {hasTerms && <ProductTermsCollapsableCard testID="terms.card" />}
      </ScrollView>
      <BottomBar
        testID="half-scroller-bottom-bar"
        name={portion.media?.name}
        onComplete={save}
        initialQuantity={quantity}
        isEditing={isEditing}
        isComplete={Boolean(left && right)}
        isSaved={isSaved}
      />
    </>
  )
}

/**
 * The larger of inset and spacing wins, they are not added: with a spacing of 24, an inset of 47
 * gives 47 and an inset of 0 gives 24. The price row keeps a height of 32 even while HalfPrice
 * draws nothing, so the cards below do not jump.
 */
const useStyles = createUseThemedStyles(({ spacing }, { topInset }: { topInset: number }) => ({
  content: { paddingBottom: spacing.extraLarge, paddingTop: Math.max(topInset, spacing.extraLarge) },
  price: { alignItems: 'center', marginBottom: spacing.medium, minHeight: 32 },
  priceText: { fontSize: 22 },
  halves: {
    flexDirection: 'row',
    gap: 10,
    marginHorizontal: 10,
    marginVertical: spacing.small,
    minHeight: 230,
  },
}))
