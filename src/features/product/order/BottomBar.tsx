import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { use, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { QuantityChanger } from '#/components/inputs/QuantityChanger'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { screenReader } from '#/platform/screen-reader'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { MAX_LINE_QUANTITY } from './lineQuantity'

const PRESS_DEBOUNCE_MS = 200

type Props = {
  /** The product's name. */
  name?: string | null
  onComplete?: (quantity: number) => void
  /** One half of a pizza is being edited; a half has no quantity. */
  isPortionProduct?: boolean
  isEditing?: boolean
  initialQuantity?: number
  /** An incomplete product only looks disabled: a press lets the screen say what is missing. */
  isComplete?: boolean
  /** The screen has taken the product and is about to close; further presses are ignored. */
  isSaved?: boolean
  testID: string
}

export function BottomBar(props: Props) {
  const {
    name,
    onComplete,
    isPortionProduct,
    isEditing,
    initialQuantity,
    isComplete = true,
    isSaved,
    testID,
  } = props
  const { t } = useTranslation('menu')
  const { bottom } = useSafeAreaInsets()
  // Opened from a voucher menu, the screen stands on the tab bar, which keeps clear of the home indicator itself.
  const isAboveTabBar = use(BottomTabBarHeightContext) !== undefined
  const styles = useStyles({ bottomInset: isAboveTabBar ? 0 : bottom })
  const [quantity, setQuantity] = useState(initialQuantity || 1)

  function onQuantityChange(next: number) {
    if (next > quantity) trackFeatureEvent('increaseqty')
    setQuantity(next)
    screenReader.say([name, next].filter(Boolean).join(', '))
  }

  return (
    <View style={styles.bar}>
      {!isPortionProduct && (
        <QuantityChanger
          testID={`${testID}.bottom-bar.quantity-changer`}
          about={name}
          minQuantity={1}
          maxQuantity={MAX_LINE_QUANTITY}
          quantity={quantity}
          onQuantityChange={onQuantityChange}
        />
      )}
      <ActionButton
        testID={`${testID}.${isPortionProduct ? 'add-to-basket-portion' : 'add-to-basket'}`}
        text={isPortionProduct || isEditing ? t('Save Changes') : t('Add To Order')}
        debounce={PRESS_DEBOUNCE_MS}
        loading={isSaved}
        onPress={() => !isSaved && onComplete?.(quantity)}
        containerStyle={[styles.button, isPortionProduct ? styles.wide : !isComplete && styles.incomplete]}
      />
    </View>
  )
}

const useStyles = createUseThemedStyles(
  ({ colours, spacing, borderRadius }, { bottomInset }: { bottomInset: number }, { fontScale }) => ({
    bar: {
      alignItems: 'center',
      backgroundColor: colours.backgroundColor,
      boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.12)',
      flexDirection: 'row',
      gap: spacing.medium,
      justifyContent: 'space-between',
      paddingBottom: Math.max(bottomInset, spacing.large),
      paddingHorizontal: spacing.extraLarge,
      paddingTop: spacing.large,
    },
    button: { borderRadius, flexShrink: 1, minHeight: 42 * fontScale, minWidth: 180 },
    wide: { flex: 1 },
    incomplete: { backgroundColor: colours.disabled },
  }),
)
