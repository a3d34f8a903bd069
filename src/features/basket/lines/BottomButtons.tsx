import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { QuantityChanger } from '#/components/inputs/QuantityChanger'
import { StandardText } from '#/components/text/StandardText'
import { MAX_LINE_QUANTITY } from '#/features/product/order/lineQuantity'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useBasketLineStyles } from './useBasketLineStyles'

type Item = { code: string; media?: { name?: string | null } | null }

type Props = {
  item: Item
  quantity: number
  removeThisLine: () => void
  editThisLine?: () => void
  swapThisLine?: () => void
  /** Until the price comes, the line can be neither edited nor swapped. */
  awaitsPrice?: boolean
  isBasketQuantityChangerEnabled?: boolean
  onQuantityChange?: (quantity: number) => void
}

const ACTIONS = {
  Remove: { buttonId: 'removebutton', event: 'removeitem', look: 'danger' },
  Edit: { buttonId: 'editButton', event: 'edititem', look: 'link' },
  Swap: { buttonId: 'swapButton', event: undefined, look: 'link' },
} as const

export function BottomButtons(props: Props) {
  const { item, quantity, removeThisLine, editThisLine, swapThisLine, awaitsPrice } = props
  const { isBasketQuantityChangerEnabled, onQuantityChange } = props

  function changeQuantity(next: number) {
    trackFeatureEvent(next > quantity ? 'qtypickeradd' : 'qtypickerreduce')
    onQuantityChange?.(next)
  }

  return (
    <View testID="bottomButtons" style={styles.row}>
      <LineButton action="Remove" item={item} onPress={removeThisLine} />
      {editThisLine && <LineButton action="Edit" item={item} disabled={awaitsPrice} onPress={editThisLine} />}
      {swapThisLine && <LineButton action="Swap" item={item} disabled={awaitsPrice} onPress={swapThisLine} />}
      {isBasketQuantityChangerEnabled && (
        <QuantityChanger
          testID="bottom-bar.quantity-changer"
          about={item.media?.name}
          quantity={quantity}
          minQuantity={1}
          maxQuantity={MAX_LINE_QUANTITY}
          fontSize={15}
          onQuantityChange={changeQuantity}
        />
      )}
    </View>
  )
}

function LineButton({
  action,
  item,
  disabled = false,
  onPress,
}: {
  action: keyof typeof ACTIONS
  item: Item
  disabled?: boolean
  onPress: () => void
}) {
  const { t } = useTranslation('menu')
  const lineStyles = useBasketLineStyles()
  const { buttonId, event, look } = ACTIONS[action]

  function press() {
    if (event) trackFeatureEvent(event)
    onPress()
  }

  return (
    <Touchable
      testID={`${item.code}.${buttonId}`}
      role="button"
      aria-label={[t(action), item.media?.name].filter(Boolean).join(' ')}
      disabled={disabled}
      onPress={press}
      style={styles.button}
    >
      <StandardText
        testID={`${item.code}.${action}ItemText`}
        text={t(action)}
        fontSize={14}
        weight="bold"
        style={lineStyles[disabled ? 'disabled' : look]}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 4,
  },
  button: { justifyContent: 'center', minHeight: 36, minWidth: 24 },
})
