/*
 * Shows the upsell as a bottom tile with a picture, a text column and two answer buttons. The tile
 * springs up on mount, and every way out goes through the same leaving animation before the
 * matching handler runs. A parent can therefore unmount the tile in its handler without cutting
 * the animation short. The time limit itself is kept by the parent, which signals its end through
 * a prop.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Text, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontFace, textStyle } from '#/theme/typography'
import { AnswerButton } from './AnswerButton'
import type { UpSellCrust } from './upsellRules'
import { useOfferImageUrl } from './upsellViews'
import { useRiseAndLeave } from './useRiseAndLeave'

type Props = {
  /**
   * The offer may be absent, in which case the tile still renders, without name, description or
   * price.
   */
  upSellCrust?: Pick<UpSellCrust, 'name' | 'description' | 'price' | 'bannerImage'>
  handleYes: () => void
  handleNo: () => void
  handleTimeout: () => void
  /**
   * Turning this true starts the exit. Turning it back to false does not cancel an exit already
   * under way, since the effect has no cleanup.
   */
  isTimeOut?: boolean
}

/** The upsell as a tile that rises from below. Each handler is called once the tile has left. */
export function UpSellFloatingTile({ upSellCrust, handleYes, handleNo, handleTimeout, isTimeOut }: Props) {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const styles = useStyles()
  const imageUrl = useOfferImageUrl(upSellCrust?.bannerImage)
  // The exit lasts 300 ms, so a handler runs about that long after the press.
  const { motion, leave } = useRiseAndLeave(300)

  // Wrapped as an effect event so that the effect below depends on the flag alone, yet calls the
  // handler from the latest render. With the handler as a dependency, a new function from the
  // parent would restart the exit.
  const timeOut = useEffectEvent(() => leave(handleTimeout))
  useEffect(() => {
    if (isTimeOut) timeOut()
  }, [isTimeOut])

  // A price of zero or none is left out of the text. Both buttons stay pressable during the exit,
  // and a later press replaces the earlier one: yes followed by no within 300 ms calls only the no
  // handler.
  return (
    <Animated.View testID="up-sell-floating-tile" style={[styles.tile, motion]}>
      <View style={styles.pictureColumn}>
        <Image source={imageUrl} accessibilityLabel="" style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <StandardText text={upSellCrust?.name} fontSize="18" weight="semibold" />
        <Text numberOfLines={2} style={styles.description}>
          {upSellCrust?.description}
          {upSellCrust?.price ? (
            <Text style={styles.price}> {getFormattedPrice(upSellCrust.price, locale)}</Text>
          ) : null}
        </Text>
      </View>
      <View style={styles.buttons}>
        <AnswerButton answer="yes" text={t('Premium Crust Upsell - Yes')} onPress={() => leave(handleYes)} />
        <AnswerButton answer="no" text={t('Premium Crust Upsell - No')} onPress={() => leave(handleNo)} />
      </View>
    </Animated.View>
  )
}

/**
 * Picture, texts and buttons divide the row by the flex weights 1, 2 and 1.6. Only the top corners
 * are rounded.
 */
const useStyles = createUseThemedStyles(({ colours, spacing, fontSizes }) => ({
  tile: {
    backgroundColor: colours.softMintBackground,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    boxShadow: '0 0 5px rgba(0, 0, 0, 0.2)',
    flexDirection: 'row',
    marginHorizontal: spacing.medium,
    padding: spacing.medium,
    paddingBottom: spacing.extraLarge,
  },
  pictureColumn: { flex: 1, justifyContent: 'center' },
  picture: { aspectRatio: 1, borderRadius: 8, width: '100%' },
  texts: { flex: 2, gap: 8, justifyContent: 'center', padding: spacing.medium },
  description: textStyle(fontSizes.description, 'light').text,
  price: fontFace('semibold'),
  buttons: { flex: 1.6, gap: 8, justifyContent: 'space-between', marginVertical: 4 },
}))
