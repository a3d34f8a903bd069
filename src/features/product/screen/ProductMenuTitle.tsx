/*
 * Lays out a product's name, prices, surcharge notes, description and legends in one column. It
 * works out no price: the caller supplies the three price texts, and they go on unchanged. Only
 * the energy figure is derived here, from the item passed in, so it does not follow the choices in
 * a draft.
 */
import { View } from 'react-native'
import { ProductPricingDetails } from '#/components/prices/ProductPricingDetails'
import { StandardText } from '#/components/text/StandardText'
import { SuperScript } from '#/components/text/SuperScript'
import { getDefaultSizeAndEnergy } from '#/ordering/menu/energy'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { ProductCardLegend } from '../ProductCardLegend'

type Props = {
  item: ProductMenuItemOld
  /**
   * 'closed' leaves out both the description and the legends.
   */
  descriptionSize: 'closed' | 'shrunk'
  surchargeNotes?: readonly string[]
  /**
   * The three prices are required, so a caller that lacks one has to pass null for it.
   */
  price: string | null
  salePrice: string | null
  promoPrice: string | null
}

/**
 * `prices` gathers every prop not named before it. A new prop must be named here too, or it will
 * be passed on to `ProductPricingDetails`.
 */
export function ProductMenuTitle({ item, descriptionSize, surchargeNotes, ...prices }: Props) {
  const styles = useStyles()
  // Media and legends may be missing. `Boolean` around the legend count matters: a bare 0 would be
  // rendered outside a text component, which React Native rejects.
  const { code, media, legends } = item

  return (
    <View testID={`title-product-container-${code}`} style={styles.column}>
      <StandardText
        testID={`label-title-product-${code}`}
        text={media?.name}
        fontSize="22"
        weight="semibold"
        style={styles.name}
      />
      <ProductPricingDetails
        testID="ProductPricingDetails.subtitle"
        {...prices}
        style={styles.price}
        kj={getDefaultSizeAndEnergy(item).energyKJ}
      />
      {surchargeNotes?.map((note, index) => (
        <StandardText
          key={index}
          testID={`product-surcharge-notes${index}`}
          text={note}
          fontSize="16"
          weight="bold"
        />
      ))}
      {descriptionSize !== 'closed' && (
        <>
          <View testID="product-description-container">
            <SuperScript
              testID="product-description"
              text={media?.description ?? ''}
              fontSize={16}
              lineHeight={20}
              style={styles.description}
            />
          </View>
          {Boolean(legends?.length) && (
            <View testID="product-description-legends" style={styles.legends}>
              <ProductCardLegend legends={legends} />
            </View>
          )}
        </>
      )}
    </View>
  )
}

/**
 * The minimum height keeps the price row open while it has nothing to show, so the text below does
 * not jump when a price arrives.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  column: { gap: spacing.small, padding: spacing.extraLarge },
  name: { color: colours.black },
  price: { color: colours.priceAndEnergyText, fontSize: 15, minHeight: 22 },
  description: { color: colours.darkGrey },
  legends: { flexDirection: 'row' },
}))
