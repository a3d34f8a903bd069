/*
 * Draws the plus and minus buttons of a topping row. Both wrappers fix the icon and the spoken
 * label and pass their own callback on as onPress, so RoundButton holds all the shared look and
 * touch behaviour.
 */
import { StyleSheet } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

type Props = { code: string; title: string; size?: number; disabled: boolean; testID: string }
type Look = { icon: 'plus' | 'minus'; label: string; onPress: () => void }

function RoundButton({ code, size = 25, disabled, testID, icon, label, onPress }: Props & Look) {
  const { colours } = useVantarosTheme()
  // Only an enabled plus gets the action colour. Minus has the same background in both states, so
  // its half opacity is what marks it as disabled.
  const backgroundColor = icon === 'plus' && !disabled ? colours.actionStandard : colours.actionDisabled

  // The hit slop of 10 on each side makes a button of 25 points respond over 45. The press event
  // is dropped, so the callbacks run without arguments.
  return (
    <Touchable
      testID={`${testID}.touchable.${code}`}
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onPress()}
      style={[styles.button, { backgroundColor, height: size, width: size }, disabled && styles.disabled]}
    >
      <StaticSvgIcon
        name={icon}
        fill={colours.defaultButtonText}
        width={size / 2}
        height={size / 2}
        isUnstyled
      />
    </Touchable>
  )
}

export function PlusButton({ increment, ...props }: Props & { increment: () => void }) {
  return <RoundButton {...props} icon="plus" label={`Increase ${props.title} quantity`} onPress={increment} />
}

export function MinusButton({ decrement, ...props }: Props & { decrement: () => void }) {
  return (
    <RoundButton {...props} icon="minus" label={`Decrease ${props.title} quantity`} onPress={decrement} />
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', borderRadius: 14, justifyContent: 'center' },
  disabled: { opacity: 0.5 },
})
