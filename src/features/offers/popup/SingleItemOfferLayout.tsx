/*
 * Lays out an offer that is about one item: the popup picture if there is one, then name, price
 * and energy, and description. It only displays; the choice of the item is held by the parent.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { AutoHeightImage } from '#/components/images/AutoHeightImage'
import { StandardText } from '#/components/text/StandardText'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { spacing } from '#/theme/standardTheme'
import { fontSizes } from '#/theme/typography'
import { useOfferImagesBaseUrl } from '../useOfferImagesBaseUrl'
import { PriceAndEnergy } from './PriceAndEnergy'

type Props = { offer: OfferRecord }

export function SingleItemOfferLayout({ offer }: Props) {
  // The picture may take at most half the window, for example 400 of 800, which leaves room for
  // the texts. The hook follows a change of window size.
  const { height } = useWindowDimensions()
  const imageBase = useOfferImagesBaseUrl()
  const { name, description, popUp } = offer.media
  // Only the first item counts. With an empty list it is undefined, and PriceAndEnergy then draws
  // nothing.
  const [item] = offer.items

  return (
    <View testID="single-item-offer-layout-container">
      {!!popUp?.url && (
        <AutoHeightImage
          accessible
          accessibilityLabel={popUp.altText ?? name}
          source={{ uri: imageBase + popUp.url }}
          contentFit="contain"
          maxHeight={height / 2}
        />
      )}
      <View style={styles.texts}>
        <StandardText
          testID="single-item-offer-layout-title"
          text={name}
          fontSize={fontSizes.cardTitle}
          weight="semibold"
        />
        <PriceAndEnergy price={item?.price} energy={item?.energy} />
        <StandardText testID="single-item-offer-layout-description" text={description} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  texts: { gap: spacing.small, padding: spacing.extraLarge, paddingBottom: 0 },
})
