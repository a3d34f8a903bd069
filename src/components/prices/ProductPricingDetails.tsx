/*
 * Puts a product's price texts and energy into one nested text, so that they wrap together as a
 * single paragraph. The strike-through hook first decides which price holds and whether the old
 * one is shown too. From that follow the price's variant and whether the energy comes after a
 * divider or on a new line.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native'
import { useFeatureBool } from '#/services/flags/useFeature'
import { fontFace } from '#/theme/typography'
import { suffixedId } from '../testIds'
import { EnergyKJUnit } from './EnergyKJUnit'
import { ProductPrice, StrikeThroughPrice } from './ProductPrice'
import { useDisplayStrikeThroughPrice, type PriceTexts } from './useDisplayStrikeThroughPrice'

type Props = PriceTexts & {
  kj?: number | null
  /** False puts the energy on a line of its own under a struck-through price. */
  showEnergyDividerForPromo?: boolean
  /** Leaves only the energy. */
  isMinimalistVoucherPrice?: boolean
  style?: StyleProp<TextStyle>
  priceTextStyle?: StyleProp<TextStyle>
  testID?: string
}

/** A product's price and energy, as one paragraph. */
export function ProductPricingDetails(props: Props) {
  const {
    price,
    kj,
    showEnergyDividerForPromo = true,
    isMinimalistVoucherPrice,
    style,
    priceTextStyle,
    testID,
  } = props
  // The hook gets all the props, since they include the price texts it chooses from.
  // `alternatePrice` is the one that holds; `price` itself is drawn only when struck through.
  const { displayStrikeThroughPrice, alternatePrice } = useDisplayStrikeThroughPrice(props)
  const hasPrice = Boolean(price)
  // The prop can remove the divider only while a price is struck through. With
  // `showEnergyDividerForPromo` false, a struck-through $14.00 gives true && (false || false), so
  // a line break replaces the divider; without the strike-through the last term is true and " | "
  // stays. `isMinimalistVoucherPrice` plays no part, so a hidden price still leaves its divider.
  const hasDivider = hasPrice && (showEnergyDividerForPromo || !displayStrikeThroughPrice)

  return (
    <Text testID={testID} style={[styles.line, style]}>
      {hasPrice && !isMinimalistVoucherPrice && (
        <>
          <FromPriceLabel testID={suffixedId(testID, '.price.from')} />
          {displayStrikeThroughPrice && (
            <Text style={priceTextStyle}>
              <StrikeThroughPrice testID={suffixedId(testID, '.strike-through')} price={price} />{' '}
            </Text>
          )}
          <Text style={priceTextStyle}>
            <ProductPrice
              testID={suffixedId(testID, '.price')}
              price={alternatePrice}
              variant={displayStrikeThroughPrice ? 'promo' : 'default'}
            />
          </Text>
        </>
      )}
      {hasPrice && !hasDivider && '\n'}
      <EnergyKJUnit
        testID={suffixedId(testID, '.price.kj')}
        kj={kj}
        divider=" | "
        showEnergyUnitDivider={hasDivider}
      />
    </Text>
  )
}

function FromPriceLabel({ testID }: { testID?: string }) {
  const { t } = useTranslation('menu')
  const isOn = useFeatureBool('menu-card-from-price')
  const label = t('From', 'From')
  // A market can drop the label by translating it to an empty text; the space after it then goes
  // too.
  if (!isOn || !label) return null

  return (
    <>
      <Text testID={testID}>{label}</Text>{' '}
    </>
  )
}

const styles = StyleSheet.create({ line: fontFace() })
