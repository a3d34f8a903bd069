/*
 * Joins two sources in one card: the name and description come from the menu's item, while the
 * prices follow the draft and so change with the customer's choices. The draft's item and slots
 * become line data, the line data becomes prices, and these are spread into the title.
 */
import { View } from 'react-native'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { useAppSelector } from '#/state/hooks'
import { getSurchargeNotes } from '#/state/selectors/orderSelectors'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { buildProductLineData } from '../draft/pricingLines'
import { useLinePrice } from '../draft/useLinePrice'
import type { ProductDraft } from '../draft/useProductDraft'
import { ProductMenuTitle } from './ProductMenuTitle'

/** The title card. It holds the price, so that an answer from the backend redraws no other card. */
export function PricedTitle({ item, draft }: { item: ProductMenuItemOld; draft: ProductDraft }) {
  const prices = useLinePrice(buildProductLineData(draft.item, draft.slots))
  const surchargeNotes = useAppSelector(getSurchargeNotes)
  const styles = useStyles()

  return (
    <View testID="product-menu-title" style={styles.card}>
      <ProductMenuTitle item={item} descriptionSize="shrunk" surchargeNotes={surchargeNotes} {...prices} />
    </View>
  )
}

/**
 * The negative top margin pulls the card 15 points up over what comes before it, which in the
 * scroller is the picture.
 */
const useStyles = createUseThemedStyles((theme) => ({
  card: {
    ...cardStyles(theme).shadowContainer,
    marginBottom: theme.spacing.small,
    marginHorizontal: 10,
    marginTop: -15,
  },
}))
