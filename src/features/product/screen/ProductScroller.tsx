/*
 * Lays out the scrolling part of a product screen and decides which cards it holds. The cards work
 * on one shared draft, while the flags, the route and the kind of product settle what is left out:
 * a portion loses its size, crust and add-ons, and an edit the half-and-half button. Scrolling is
 * followed through refs, so it redraws no card: the header is told directly, and the ingredient
 * card can shift the view through `scrollBy`.
 */
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { getIsCorvel } from '#/ordering/menu/menuLookups'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { PortalHost } from '#/packages/ubo-ux'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { ComboAddOns } from '../combo/ComboAddOns'
import { CONFIRMATION_HOST } from '../crust-upsell/ProductMenuUpsell'
import { IngredientType } from '../crust-upsell/upsellRules'
import { UpsellBanner, UpsellPopup } from '../crust-upsell/upsellSlots'
import { useProductUpsell } from '../crust-upsell/useProductUpsell'
import { SiteImage } from '../customise/SiteImage'
import type { ProductDraft } from '../draft/useProductDraft'
import { HalfnHalfButton } from '../half-and-half/HalfnHalfButton'
import { IngredientCollapsableCard } from '../ingredients/IngredientCollapsableCard'
import { ProductNutritionalCard } from '../nutrition/ProductNutritionalCard'
import { ProductTermsCollapsableCard } from '../ProductTermsCollapsableCard'
import { CrustCard, OptionCards, SauceCard, SizeCard } from './choiceCards'
import { PricedTitle } from './PricedTitle'
import { ProductHeader, type ProductHeaderHandle } from './ProductHeader'
import { useRouteMenuStackParams } from './useRouteMenuStackParams'

type Props = {
  /**
   * Supplies what does not depend on the customer's choices, such as the picture and the number of
   * sizes. The other cards take `draft.item`.
   */
  item: ProductMenuItemOld
  draft: ProductDraft
  isEditing: boolean
  isPortion?: boolean
  isCorvelPortion?: boolean
  /**
   * Takes the upsell popup away once the product has been saved.
   */
  isSaved: boolean
  handleSelectedItems: (lines: BasketLine[]) => void
  /** Hears how far the view moved itself to keep the ingredient rows in place. */
  didOffsetScroll?: (offset: number) => void
  testID: string
}

export function ProductScroller(props: Props) {
  const { item, draft, isEditing, isPortion = false, isCorvelPortion, isSaved } = props
  const { handleSelectedItems, didOffsetScroll, testID } = props
  const { t } = useTranslation('menu')
  // The scene switches off the screen's own safe area, so the inset at the top has to be added
  // here as a margin.
  const styles = useStyles({ emptyTopHeight: useSafeAreaInsets().top })
  const hasTerms = useFeatureBool('ProductTerms')
  const areToppingsExpanded = useFeatureBool('ExpandEditToppingsByDefault')
  const hasHalfButton = useFeatureBool('ProductScrollerHalfnHalf')
  // A voucher menu lists the half-and-half pizzas that its slot allows.
  const { filtered } = useRouteMenuStackParams()

  const menu = useAppSelector((state) => state.menuReducer.menu)
  const isCorvel = getIsCorvel(menu, item)
  // Governs both cards, but the size card also needs more than one size. A product with a single
  // size therefore shows its crusts alone.
  const hasSizeAndCrust = !isPortion && !isCorvel
  // One upsell is shared by the three banners and the popup, so they work from the same state.
  // Each banner names the ingredient type it stands for.
  const upsell = useProductUpsell(draft, isPortion, isCorvel)

  const header = useRef<ProductHeaderHandle>(null)
  const scrollView = useRef<ScrollView>(null)
  // With a throttle of 16 ms, scroll events can come about sixty times a second. Kept as state,
  // the offset would redraw the whole screen that often.
  const offset = useRef(0)

  // The header compares the offset with its own limit: at 230 it is still an overlay, and at 231
  // it is solid.
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    offset.current = nativeEvent.contentOffset.y
    header.current?.followScroll(offset.current)
  }

  function scrollBy(distance: number) {
    // The target stops at the top: from an offset of 40, a distance of -60 gives -20, which
    // becomes 0. The move is not animated, because a visible glide would show the rows shifting.
    // `offset` is left alone here and follows with the next scroll event.
    scrollView.current?.scrollTo({ y: Math.max(offset.current + distance, 0), animated: false })
    didOffsetScroll?.(distance)
  }

  // Media may be missing. The title is then empty and the picture gets no path.
  const { name = '', largeImage, applicationImage } = item.media ?? {}

  // The header is laid over the scroller by its absolute position and z-index. The popup and the
  // portal host stand outside the scroll view, so they do not move with its content.
  return (
    <>
      <ProductHeader ref={header} title={name} />
      <ScrollView
        ref={scrollView}
        testID={testID}
        onScroll={onScroll}
        scrollEventThrottle={16}
        style={styles.scroller}
        contentContainerStyle={styles.content}
      >
        <SiteImage
          path={(largeImage ?? applicationImage)?.url}
          name={name}
          priority="high"
          style={styles.picture}
        />
        <PricedTitle item={item} draft={draft} />
        {hasHalfButton && item.halfNHalfEnabled && !isPortion && !isEditing && !filtered && (
          <HalfnHalfButton item={item} testID={testID} />
        )}
        {hasSizeAndCrust && item.sizes.length > 1 && <SizeCard draft={draft} />}
        <UpsellBanner upsell={upsell} offerType={IngredientType.bases} />
        {hasSizeAndCrust && <CrustCard draft={draft} />}
        <UpsellBanner upsell={upsell} offerType={IngredientType.sauces} />
        <SauceCard draft={draft} />
        <OptionCards draft={draft} />
        <UpsellBanner upsell={upsell} offerType={IngredientType.toppings} />
        {!isCorvelPortion && !isCorvel && (
          <IngredientCollapsableCard
            changableItem={draft.item}
            primaryTitle={t('Ingredients on this Pizza')}
            startCollapsed={!areToppingsExpanded}
            onItemChange={draft.onIngredientSelected}
            onSectionChange={scrollBy}
          />
        )}
        {/* A half is not ordered from here, so its add-ons would be lost; the whole pizza offers them. */}
        {!isPortion && <ComboAddOns item={draft.item} handleSelectedItems={handleSelectedItems} />}
        <ProductNutritionalCard item={draft.item} />
        {hasTerms && <ProductTermsCollapsableCard testID="terms.card" />}
      </ScrollView>
      {!isSaved && <UpsellPopup upsell={upsell} />}
      <PortalHost name={CONFIRMATION_HOST} />
    </>
  )
}

/**
 * The header's limit of 230 is measured against the picture's height of 220, so a change to one
 * calls for a look at the other.
 */
const useStyles = createUseThemedStyles((_theme, { emptyTopHeight }: { emptyTopHeight: number }) => ({
  scroller: { flex: 1, marginTop: emptyTopHeight },
  content: { paddingBottom: 80 },
  picture: { height: 220, width: '100%' },
}))
