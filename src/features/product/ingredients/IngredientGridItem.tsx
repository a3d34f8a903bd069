/*
 * Draws one topping as a pill with picture, title, optional price and a round button, followed by
 * a counter that opens beside it. While the counter is closed the pill holds the plus button; once
 * it is open the pill holds minus, and the counter holds the quantity and plus. The row keeps no
 * quantity of its own: a press reports the wanted number to the parent, and the new entry that
 * comes back redraws it. The limits act only by disabling the buttons.
 */
import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import type { IngredientEntry } from '#/ordering/product/productIngredientsTransform'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { canDecrease, canIncrease } from './ingredientLimits'
import { Marquee } from './Marquee'
import { MinusButton, PlusButton } from './quantityButtons'

/** A row with the gap below it. */
export const lineHeight = 46

/**
 * The margin below a row is lineHeight - ROW_HEIGHT, 46 - 36 = 10, so a row of minimum height
 * takes up exactly the lineHeight that the card multiplies by its row difference.
 */
const ROW_HEIGHT = 36
const COUNTER_WIDTH = 56

/**
 * The first number is the new total, not the step. The last is the quantity that the row showed
 * when it was pressed, which tells an increase from a decrease.
 */
export type QuantityHandler = (
  quantity: number,
  item: IngredientEntry['item'],
  previousQuantity: number,
) => void

type Props = {
  entry: IngredientEntry
  locale: string
  onQuantityChange: QuantityHandler
  alwaysShowRemoveButton?: boolean
  showPrice?: boolean
  testID: string
}

/**
 * Gives an animated width that starts at its target, so a row which mounts open is drawn open.
 * Later changes between 0 and 56 take 100 ms.
 */
function useCounterWidth(isExpanded: boolean) {
  const toValue = isExpanded ? COUNTER_WIDTH : 0
  // The initialiser runs once, so the same animated value lives as long as the row and later
  // targets only move it.
  const [width] = useState(() => new Animated.Value(toValue))
  const target = useRef(toValue)

  // Dozens of rows open with the screen; none of them needs an animation until it changes.
  useEffect(() => {
    // The ref holds the last target. On mount it equals toValue, so the effect ends here.
    if (target.current === toValue) return
    target.current = toValue
    // Width is a layout property, which the native driver cannot animate.
    Animated.timing(width, { toValue, duration: 100, easing: Easing.linear, useNativeDriver: false }).start()
  }, [width, toValue])

  return width
}

export function IngredientGridItem(props: Props) {
  const { entry, locale, onQuantityChange, alwaysShowRemoveButton = false, showPrice = true, testID } = props
  const { code, title, thumb, quantity, value } = entry.item
  // With alwaysShowRemoveButton the counter stays open even at 0, so a topping that has just been
  // removed still shows its quantity and a plus button.
  const isExpanded = quantity > 0 || alwaysShowRemoveButton
  const counterWidth = useCounterWidth(isExpanded)
  const styles = useStyles()

  // Builds a press handler from the rendered quantity: at 2, stepBy(-1) reports 1 with 2 as the
  // previous quantity. Nothing is clamped here, so the disabled flags below must block steps
  // beyond the limits.
  const stepBy = (step: number) => () => onQuantityChange(quantity + step, entry.item, quantity)
  const plus = { code, title, disabled: !canIncrease(entry), increment: stepBy(1) }
  const minus = { code, title, disabled: !canDecrease(entry), decrement: stepBy(-1) }
  // A topping with a value of 0 gets no price text, rather than a plus sign with a zero amount.
  const price = showPrice && value !== 0 ? `+${getFormattedPrice(value, locale)}` : undefined

  return (
    <View style={styles.row}>
      <View style={styles.pill}>
        <Image
          testID="thumbnail"
          source={thumb || undefined}
          accessibilityLabel=""
          style={styles.thumbnail}
        />
        <Marquee testID={`${testID}.ingredient.title.${code}.container`}>
          <StandardText
            testID={`${testID}.ingredient.title.${code}`}
            text={title}
            fontSize="14"
            style={styles.title}
          />
        </Marquee>
        <StandardText
          testID={`${testID}.ingredient.price.${code}`}
          text={price}
          fontSize="14"
          style={styles.text}
        />
        {isExpanded ? (
          <MinusButton {...minus} testID={`${testID}.left-button.decrement`} />
        ) : (
          <PlusButton {...plus} testID={`${testID}.left-button.increment`} />
        )}
      </View>
      <Animated.View style={[styles.counter, { width: counterWidth }]}>
        {isExpanded && (
          <>
            <View testID={`${testID}.ingredient.quantity.${code}.text`} style={styles.quantity}>
              <StandardText
                testID={`${testID}.ingredient.quantity.${code}`}
                text={String(quantity)}
                fontSize="18"
                style={styles.text}
              />
            </View>
            <PlusButton {...plus} testID={`${testID}.right-button.increment`} />
          </>
        )}
      </Animated.View>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  row: { flexDirection: 'row', marginBottom: lineHeight - ROW_HEIGHT, minHeight: ROW_HEIGHT },
  pill: {
    alignItems: 'center',
    backgroundColor: colours.defaultButton,
    borderRadius: ROW_HEIGHT / 2,
    flex: 1,
    flexDirection: 'row',
    gap: spacing.medium,
    paddingHorizontal: spacing.small,
  },
  thumbnail: { borderRadius: 14, height: 28, width: 28 },
  title: { color: colours.black, letterSpacing: 0.4, textTransform: 'uppercase' },
  text: { color: colours.darkGrey },
  counter: { alignItems: 'center', flexDirection: 'row' },
  quantity: { alignItems: 'center', flex: 1 },
}))
