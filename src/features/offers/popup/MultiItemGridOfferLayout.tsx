/*
 * Lists an offer's items as rows with a checkbox, for offers where several items may be chosen and
 * for those where just one may. It holds no selection of its own: a press works out the next list
 * of ids and passes it to the owner, whose new selection comes back as a prop.
 */
import xor from 'lodash/xor'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { spacing } from '#/theme/standardTheme'
import { fontSizes } from '#/theme/typography'
import { useOfferImagesBaseUrl } from '../useOfferImagesBaseUrl'
import { OfferItemSelection } from './OfferItemSelection'

/**
 * Items after the tenth are not drawn, so they cannot be chosen here.
 */
const MAX_ITEMS = 10

type Props = {
  offer: OfferRecord
  /** Item ids, in the order in which they were chosen. */
  selection: string[]
  onSelectionChanged: (selection: string[]) => void
  singleSelection?: boolean
}

export function MultiItemGridOfferLayout({ offer, selection, onSelectionChanged, singleSelection }: Props) {
  const imageBase = useOfferImagesBaseUrl()
  const { name, description } = offer.media

  // With A and B chosen, a press on A gives [B], and another gives [B, A], since xor appends an id
  // that is missing. In single selection the pressed id replaces the list, so a press never
  // empties it.
  const choose = (itemId: string) => onSelectionChanged(singleSelection ? [itemId] : xor(selection, [itemId]))

  return (
    <View
      testID={
        singleSelection ? 'multi-item-exclusive-layout-container' : 'multi-item-grid-offer-layout-container'
      }
      style={styles.container}
    >
      {!!(name || description) && (
        <View testID="multi-item-description-container" style={styles.header}>
          <StandardText text={name} fontSize={fontSizes.cardTitle} weight="bold" />
          <StandardText text={description} />
        </View>
      )}
      {offer.items.slice(0, MAX_ITEMS).map((item) => (
        <OfferItemSelection
          key={item.id}
          itemId={item.id}
          name={item.name}
          price={item.price}
          energy={item.energy}
          imageUrl={item.image ? `${imageBase}/${item.image.url.replace(/^\//, '')}` : undefined}
          selected={selection.includes(item.id)}
          onPress={choose}
        />
      ))}
    </View>
  )
}

/**
 * Takes singleSelection out of the props, because this variant fixes it.
 */
export function MultiItemGridExclusiveOfferLayout(props: Omit<Props, 'singleSelection'>) {
  return <MultiItemGridOfferLayout {...props} singleSelection />
}

const styles = StyleSheet.create({
  container: { gap: spacing.large, padding: spacing.extraLarge, paddingBottom: 0 },
  header: { gap: spacing.small },
})
