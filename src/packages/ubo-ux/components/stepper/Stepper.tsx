/*
 * Draws a quantity between a minus and an add button, and leaves the number to the caller: presses
 * and typed values go out through callbacks, and the new `quantity` must come back as a prop. A
 * missing callback drops its part. Without `onMinus` or `onAdd` that button is gone, and without
 * `onInputChange` plain text replaces the input field.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'
import { QuantityInput } from './QuantityInput'

/**
 * `padding` and `width` are keys into the theme's `size` scale, not lengths. `button` is a
 * `ButtonIcon` size and `text` a key of the label text styles.
 */
const SIZES = {
  medium: { button: 'small', padding: 150, width: 700, text: 'lg' },
  small: { button: 'xsmall', padding: 100, width: 600, text: 'md' },
} as const

type Variant = { size: keyof typeof SIZES; type?: 'primary' | 'secondary' }

type Props = Partial<Variant> & {
  trackingId: string
  quantity: number
  min: number
  max: number
  onMinus?: () => void
  onAdd?: () => void
  onInputChange?: (quantity: number) => void
  collapsible?: boolean
  destructive?: boolean
  testID?: string
  accessibilityLabel?: string
}

export function Stepper({
  trackingId,
  quantity,
  min,
  max,
  onMinus,
  onAdd,
  onInputChange,
  collapsible,
  destructive,
  size = 'medium',
  type,
  testID,
  accessibilityLabel,
}: Props) {
  const { t } = useTranslation()
  const styles = useStyles({ size, type })
  // Only at exactly 1 does a destructive stepper offer `delete`; at 2 it is back to `remove`.
  // Icon, button type and spoken label all follow from this one value, so they change together.
  const minusAction = destructive && quantity === 1 ? 'delete' : 'remove'

  // Plain text is left out at 0, so a collapsible stepper without an input shows just the add
  // button there; the input field does show 0. The limits disable buttons but don't hide them.
  // With `min` at 1, the delete button at quantity 1 is disabled, so it can be pressed only when
  // `min` is below 1.
  return (
    <View
      testID={testID}
      role="slider"
      aria-label={accessibilityLabel}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={quantity}
      style={styles.track}
    >
      {onMinus && (!collapsible || quantity > 0) && (
        <ButtonIcon
          trackingId={`${trackingId}.minus`}
          testID={partId(testID, 'minus-button')}
          icon={minusAction}
          type={minusAction === 'delete' ? 'destructive' : 'secondary'}
          size={SIZES[size].button}
          disabled={quantity <= min}
          accessibilityLabel={t(minusAction)}
          onPress={onMinus}
        />
      )}
      {onInputChange ? (
        <QuantityInput
          quantity={quantity}
          min={min}
          max={max}
          onCommit={onInputChange}
          style={[styles.quantity, styles.input]}
          testID={partId(testID, 'quantity-input')}
        />
      ) : (
        quantity > 0 && <Text style={styles.quantity}>{quantity}</Text>
      )}
      {onAdd && (
        <ButtonIcon
          trackingId={`${trackingId}.add`}
          testID={partId(testID, 'add-button')}
          icon="add"
          type="secondary"
          size={SIZES[size].button}
          disabled={quantity >= max}
          accessibilityLabel={t('add')}
          onPress={onAdd}
        />
      )}
    </View>
  )
}

/**
 * The fixed `width` keeps the buttons in place when the number goes from 9 to 10. Only `primary`
 * paints the track; `secondary` and a missing `type` leave it without a background. `input` is
 * applied after `quantity` and strips the field's own padding and outline.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, variant: Variant) => {
  const metrics = SIZES[variant.size]
  return {
    track: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: size[100],
      padding: size[metrics.padding],
      borderRadius: borders.radius.full,
      backgroundColor: variant.type === 'primary' ? colors.surface.secondary : undefined,
    },
    quantity: {
      ...text.label[metrics.text].demi,
      width: size[metrics.width],
      textAlign: 'center',
      color: colors.content.primary,
    },
    input: { padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  }
})
