/*
 * Draws one offer's banner as a pressable image and hands the whole offer back when it is pressed.
 * The image address is the shared base followed directly by the banner's own url, and the caller
 * sets the width from which the height follows.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { useOfferImagesBaseUrl } from '../useOfferImagesBaseUrl'

/**
 * Width over height: an itemWidth of 360 gives a banner 75 high.
 */
export const BANNER_ASPECT_RATIO = 4.8

type Props = { offer: OfferRecord; itemWidth: number; onPress: (offer: OfferRecord) => void }

export function BannerOffer({ offer, itemWidth, onPress }: Props) {
  const { borderRadius } = useVantarosTheme()
  const imageBase = useOfferImagesBaseUrl()
  const { banner } = offer.media
  // An offer without a banner url draws nothing. The check stands after the hooks, which must run
  // on each render.
  if (!banner?.url) return null

  return (
    <View testID={`banner-offer-${offer.offerId}`}>
      <Touchable
        testID={`banner-offer-imagebutton-${offer.offerId}`}
        role="button"
        aria-label={`banner offer image for ${offer.name}`}
        onPress={() => onPress(offer)}
      >
        <Image
          accessibilityLabel={banner.altText ?? ''}
          source={{ uri: imageBase + banner.url }}
          contentFit="cover"
          style={{ borderRadius, height: itemWidth / BANNER_ASPECT_RATIO, width: itemWidth }}
        />
      </Touchable>
    </View>
  )
}
