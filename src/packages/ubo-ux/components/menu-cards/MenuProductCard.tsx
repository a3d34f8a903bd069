/*
 * Shows a product as a pressable card: a picture with tags and an optional overlay button, a
 * title, a price line and an optional text action. The props left after destructuring are the four
 * price parts, and they feed both `PriceLine` and the spoken label. The card, the button and the
 * text action each have their own handler, and each reports under its own suffix of `trackingId`.
 */
import { Image } from 'expo-image'
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { Button } from '../button/Button'
import type { IconName } from '../icon/Icon'
import { CardPicture, type CardSize, type PictureSource } from './CardPicture'
import { PriceLine, type Price } from './PriceLine'

/**
 * `imageUrl` and `tags` are image addresses. A tag's address is also its React key, so one card
 * must not list the same address twice.
 */
type Props = PictureSource &
  Price & {
    trackingId: string
    title: string
    /** Addresses of the small badges over the picture. */
    tags: readonly string[]
    /**
     * Sets the picture's corner radius and the height of the tags; the card's width comes from its
     * container.
     */
    size: CardSize
    onPress?: () => void
    buttonProps?: { label?: string; icon?: IconName; onPress?: () => void }
    pressableTextProps?: { label: string; onPress?: () => void }
    style?: StyleProp<ViewStyle>
  }

/**
 * Joins the parts that are present with spaces, so an absent one leaves no gap. Title `Margherita`
 * with prefix `from` and value `9.99` gives `Margherita, from 9.99`; with no price parts it is the
 * title alone. With a promotion both prices are included, the old one first.
 */
function spokenLabel(title: string, { prefix, value, promoValue, suffix }: Price) {
  const price = [prefix, value, promoValue, suffix].filter(Boolean).join(' ')
  return price ? `${title}, ${price}` : title
}

export function MenuProductCard({
  trackingId,
  title,
  imageUrl,
  imageAltText,
  tags,
  size,
  onPress,
  buttonProps,
  pressableTextProps,
  style,
  ...price
}: Props) {
  const styles = useStyles(size)
  return (
    <ReportingPressable
      trackingId={`${trackingId}.action-container`}
      component="MenuProductCard"
      role="button"
      aria-label={spokenLabel(title, price)}
      onPress={onPress}
      style={[styles.card, style]}
    >
      <CardPicture imageUrl={imageUrl} imageAltText={imageAltText} style={styles.picture}>
        <View style={styles.tags}>
          {tags.map((uri) => (
            <Image key={uri} source={{ uri }} contentFit="contain" accessibilityLabel="" style={styles.tag} />
          ))}
        </View>
        {buttonProps && (
          <Button
            trackingId={`${trackingId}.action`}
            type="overlay"
            size="small"
            label={buttonProps.label}
            iconRight={buttonProps.icon}
            onPress={buttonProps.onPress}
            style={styles.button}
          />
        )}
      </CardPicture>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <PriceLine {...price} />
      {pressableTextProps && (
        <ReportingPressable
          trackingId={`${trackingId}.action-text`}
          component="MenuProductCard"
          role="button"
          onPress={pressableTextProps.onPress}
          style={styles.textAction}
        >
          <Text style={styles.textActionLabel}>{pressableTextProps.label}</Text>
        </ReportingPressable>
      )}
    </ReportingPressable>
  )
}

/**
 * The button's automatic top margin pushes it to the bottom of the picture, below the tags. Its
 * `flex-end` alignment, like the text action's `flex-start`, keeps it as wide as its content
 * instead of stretching.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, cardSize: CardSize) => ({
  card: { width: '100%' },
  picture: {
    aspectRatio: 3 / 2,
    marginBottom: size[200],
    padding: size[200],
    borderRadius: borders.radius[cardSize],
    borderWidth: borders.width.thin,
    borderColor: colors.border.primaryAlpha,
  },
  tags: { flexDirection: 'row', gap: size[50] },
  tag: { height: cardSize === 'md' ? size[600] : size[450], aspectRatio: 1 },
  button: { marginTop: 'auto', alignSelf: 'flex-end' },
  title: text.label.md.demi,
  textAction: { alignSelf: 'flex-start' },
  textActionLabel: { ...text.label.md.demi, marginTop: size[100], color: colors.content.brandAlt },
}))
