/*
 * Shows one sample crust offer in its two forms, as a banner card and as a floating tile. Both
 * take the same offer and the same idle handlers, so the examples differ only in layout and
 * picture. Accepting, declining or letting the tile time out has no effect on this screen.
 */
import noop from 'lodash/noop'
import { ScrollView, StyleSheet } from 'react-native'
import { CrustUpSellCard } from '#/features/product/crust-upsell/CrustUpSellCard'
import { UpSellFloatingTile } from '#/features/product/crust-upsell/UpSellFloatingTile'
import { IngredientType, type UpSellCrust } from '#/features/product/crust-upsell/upsellRules'
import { picturePath } from '../../sandbox/pictures/picturePath'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Only the banner is switched on and only it has a picture, so a component that reads `popupImage`
 * has to cope with null.
 */
const STUFFED_CRUST: UpSellCrust = {
  code: 'STUFFED',
  name: 'Cheese Stuffed Crust',
  description: 'Mozzarella in every slice.',
  price: 3.5,
  bannerImage: { url: picturePath('banners', '108'), altText: null },
  popupImage: null,
  showBanner: true,
  showPopUp: false,
  offerType: IngredientType.bases,
}

// The tile crops its picture to a square, which would cut through the banner's lettering.
const SQUARE_PICTURE = { url: picturePath('products', 'PIZZA.MARGHERITA'), altText: null }

function Content() {
  // The tile spreads this object first and then sets its own `upSellCrust`. In the reverse order
  // the spread would put the wide banner picture back.
  const offer = { upSellCrust: STUFFED_CRUST, handleYes: noop, handleNo: noop }

  return (
    <AppFrame>
      <ScrollView contentContainerStyle={styles.content}>
        <Example title="Banner">
          <CrustUpSellCard {...offer} />
        </Example>
        <Example title="Floating tile">
          <UpSellFloatingTile
            {...offer}
            upSellCrust={{ ...STUFFED_CRUST, bannerImage: SQUARE_PICTURE }}
            handleTimeout={noop}
          />
        </Example>
      </ScrollView>
    </AppFrame>
  )
}

export const section: Section = { title: 'Premium crust upsell', Content, fillsScreen: true }

const styles = StyleSheet.create({ content: { gap: 24, padding: 8 } })
