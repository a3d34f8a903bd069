/*
 * Lays out one menu card, for products and vouchers alike: a pressable upper part with the picture
 * and texts, and below it the pickers and buttons. It holds no state of its own; callers pass the
 * prices as finished texts, along with what each press does. Flags and the item's type choose the
 * look, and the minimalist look drops the description and all the controls, which leaves the upper
 * part as the only thing to press. The chosen look also goes to useSpokenDetails, so that the
 * spoken text follows what is drawn.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { ProductPricingDetails } from '#/components/prices/ProductPricingDetails'
import { SuperScript } from '#/components/text/SuperScript'
import type { MenuItem, MenuLegendOld } from '#/ordering/menu/menuRecords'
import { useFeatureBool } from '#/services/flags/useFeature'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { CardActionButton } from './CardActionButton'
import { CardButton } from './CardButton'
import { CardPicture } from './CardPicture'
import { MinimalistSurcharge } from './MinimalistSurcharge'
import { useSpokenDetails } from './useSpokenDetails'

type Props = {
  /**
   * Also the stem of the card's testIDs, so a change to how it is passed reaches the tests.
   */
  name: string
  type: MenuItem['type']
  description?: string | null
  /**
   * The three prices may all be left out, as on a voucher card.
   */
  price?: string | null
  salePrice?: string | null
  promoPrice?: string | null
  /** In kilojoules. */
  energy?: number | null
  imageUrl: string
  productLegends?: MenuLegendOld[]
  /**
   * Runs for the select button too, which therefore does the same as a press on the picture.
   */
  onImagePress: () => void
  onButtonPress: () => void
  /** Pickers, drawn above the buttons. */
  children?: ReactNode
  /**
   * Lifts the limits of two lines for the name and three for the description.
   */
  unlimitedLines?: boolean
  /**
   * Left out, this counts as true. Null hides the button, because a destructuring default replaces
   * undefined only.
   */
  showAddButton?: boolean | null
  showSelectButton?: boolean
  /** The card stands in a voucher menu. */
  filtered?: boolean
  /**
   * Shown by the add button or, on a minimalist card in a voucher menu, by the surcharge line.
   */
  extraSurcharge?: number
}

export function MenuCard(props: Props) {
  const { name, type, description, price, salePrice, promoPrice, energy, imageUrl, productLegends } = props
  const { onImagePress, onButtonPress, children, unlimitedLines, extraSurcharge } = props
  const { showAddButton = true, showSelectButton, filtered = false } = props
  const { t } = useTranslation('menu')
  const styles = useStyles()
  // The hook stands before the test of the type so that it runs on every draw. The other way
  // round, a recycled card that changes type would call a different number of hooks, which React
  // forbids.
  const isMinimalist = useFeatureBool('MinimalistMenuEnabled') && type === 'Product'
  // The minimalist look wins over the label: with both flags on, a 'Product' card has no label,
  // while a card that is neither 'Product' nor 'Voucher' still has one.
  const showsEditLabel = useFeatureBool('menu-card-edit-button') && type !== 'Voucher' && !isMinimalist
  // A minimalist card draws no add button to carry the surcharge, so in a voucher menu a line
  // among the texts shows it instead.
  const showsSurchargeOnly = isMinimalist && filtered
  const details = useSpokenDetails(props, { isMinimalist, showsSurchargeOnly })

  return (
    <View testID={`${name}.menuCard`} style={styles.card}>
      <Touchable
        testID={`${name}.menuCard.info`}
        role="button"
        aria-label={name}
        accessibilityValue={{ text: details }}
        onPress={onImagePress}
        style={styles.info}
      >
        <CardPicture
          name={name}
          imageUrl={imageUrl}
          legends={productLegends}
          showsEditLabel={showsEditLabel}
        />
        <View style={styles.texts}>
          <Text
            testID={`${name}.name`}
            aria-label={name}
            numberOfLines={unlimitedLines ? undefined : 2}
            style={styles.name}
          >
            {name}
          </Text>
          {isMinimalist && <View testID={`${name}.separator`} style={styles.separator} />}
          {showsSurchargeOnly && <MinimalistSurcharge name={name} amount={extraSurcharge} />}
          <ProductPricingDetails
            testID="ProductPricingDetails.subtitle"
            price={price}
            salePrice={salePrice}
            promoPrice={promoPrice}
            kj={energy}
            showEnergyDividerForPromo={false}
            style={styles.priceLine}
            isMinimalistVoucherPrice={showsSurchargeOnly}
            priceTextStyle={isMinimalist && styles.minimalistPrice}
          />
          {!isMinimalist && !!description && (
            <SuperScript
              testID={`${name}.description`}
              aria-label={description}
              text={description}
              fontSize={13}
              lineHeight={17}
              numberOfLines={unlimitedLines ? undefined : 3}
              style={styles.description}
            />
          )}
        </View>
      </Touchable>
      {!isMinimalist && (
        <View style={styles.controls}>
          {children}
          {showAddButton && (
            <CardActionButton
              name={name}
              filtered={filtered}
              extraSurcharge={extraSurcharge}
              onPress={onButtonPress}
            />
          )}
          {showSelectButton && (
            <CardButton
              testID={`${name}-select-button`}
              look="select"
              text={t('Select')}
              about={name}
              onPress={onImagePress}
            />
          )}
        </View>
      )}
    </View>
  )
}

/**
 * Two cards of 49% leave a gap of 2% between them in a row. The upper part grows, so when a row
 * stretches its cards to one height, the controls of both end at the bottom edge.
 */
const useStyles = createUseThemedStyles((theme) => {
  const { colours, spacing } = theme
  return {
    card: { ...cardStyles(theme).shadowContainer, width: '49%' },
    info: { flexGrow: 1 },
    texts: { gap: spacing.extraSmall, padding: spacing.medium },
    name: { ...textStyle(17, 'semibold').text, color: colours.black, lineHeight: 21 },
    separator: { backgroundColor: colours.searchContainerBorder, height: 1, marginVertical: spacing.small },
    priceLine: { color: colours.priceAndEnergyText, fontSize: 14 },
    minimalistPrice: { ...textStyle(16, 'semibold').text, color: colours.black },
    description: { color: colours.darkGrey },
    controls: { gap: spacing.medium, paddingBottom: spacing.medium, paddingHorizontal: spacing.medium },
  }
})
