/*
 * Shows offers as a row of banners that can be swiped and that moves on by itself, with a dot for
 * each. Swipes and the timer both just scroll the row; the scroll events then set `active`, which
 * moves the highlighted dot and restarts the timer.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { BANNER_ASPECT_RATIO, BannerOffer } from './BannerOffer'

const AUTOPLAY_MS = 4000

type Props = { offers: OfferRecord[]; onPress: (offer: OfferRecord) => void; testID?: string }

export function BannerCarousel({ offers, onPress, testID }: Props) {
  const slides = useRef<ScrollView>(null)
  // Stays 0 until the layout is measured. The row is not mounted before that, so `onScroll` never
  // divides by 0.
  const [width, setWidth] = useState(0)
  const [active, setActive] = useState(0)
  const count = offers.length

  // The wait starts over with each slide, so a banner that was swiped to gets its full time.
  useEffect(() => {
    if (count < 2) return
    // The remainder leads from the last banner back to the first: with 3 banners of width 300,
    // slide 1 scrolls to 600 and slide 2 to 0.
    const timer = setInterval(
      () => slides.current?.scrollTo({ x: ((active + 1) % count) * width }),
      AUTOPLAY_MS,
    )
    return () => clearInterval(timer)
  }, [active, count, width])

  // Rounding changes the dot halfway through a swipe: at width 300, an offset of 140 still gives
  // 0, and 160 gives 1.
  return (
    <View style={styles.carousel}>
      <View
        testID="banner-offer-carousel-container"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.stage}
      >
        {width > 0 && (
          <ScrollView
            ref={slides}
            testID={testID}
            horizontal
            pagingEnabled
            scrollEnabled={count > 1}
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => setActive(Math.round(nativeEvent.contentOffset.x / width))}
          >
            {offers.map((offer) => (
              <BannerOffer key={offer.offerId} offer={offer} itemWidth={width} onPress={onPress} />
            ))}
          </ScrollView>
        )}
      </View>
      <View style={styles.dots}>
        {offers.map(({ offerId }, position) => (
          <View key={offerId} style={[styles.dot, position === active && styles.activeDot]} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  carousel: { gap: spacing.medium, paddingHorizontal: spacing.large, paddingTop: spacing.large },
  // Holds the banners' room until they can be measured, so that the list does not jump.
  stage: { aspectRatio: BANNER_ASPECT_RATIO },
  dots: { flexDirection: 'row', gap: spacing.small, justifyContent: 'center' },
  dot: { backgroundColor: colours.deemphasisedGrey, borderRadius: 3, height: 6, width: 6 },
  activeDot: { backgroundColor: colours.darkGrey },
})
