/*
 * Shows a count between a minus and a plus button and reports the count that a press asks for. It
 * keeps no count of its own: the caller stores what `onQuantityChange` reports and passes it back
 * as `quantity`. Both buttons work from the clamped number on screen, so a press always moves one
 * step from what the user sees.
 */
import clamp from 'lodash/clamp'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { Touchable } from '../buttons/Touchable'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { suffixedId } from '../testIds'

type Props = {
  /** What is counted. Spoken after the label of each button. */
  about?: string | null
  quantity: number
  minQuantity: number
  maxQuantity: number
  onQuantityChange: (quantity: number) => void
  fontSize?: number
  testID?: string
}

export function QuantityChanger({
  about,
  quantity,
  minQuantity,
  maxQuantity,
  onQuantityChange,
  fontSize,
  testID,
}: Props) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  // A `quantity` outside the range is corrected for display only and is not reported back. With a
  // range of 1 to 5, a `quantity` of 9 shows 5, and pressing minus then reports 4, not 8.
  const shown = clamp(quantity, minQuantity, maxQuantity)

  // Each button is disabled at its own end of the range, which stops a whole count from stepping
  // past it. When both limits are equal, neither button works.
  return (
    <View testID={testID} style={styles.row}>
      <StepButton
        icon="minus"
        label={t('Decrease quantity', 'Decrease quantity')}
        about={about}
        disabled={shown <= minQuantity}
        onPress={() => onQuantityChange(shown - 1)}
        testID={testID}
      />
      <Text
        testID={suffixedId(testID, '.quantity')}
        aria-live="polite"
        style={[textStyle(fontSize, 'semibold').text, styles.quantity]}
      >
        {shown}
      </Text>
      <StepButton
        icon="plus"
        label={t('Increase quantity', 'Increase quantity')}
        about={about}
        disabled={shown >= maxQuantity}
        onPress={() => onQuantityChange(shown + 1)}
        testID={testID}
      />
    </View>
  )
}

type StepProps = Pick<Props, 'about'> & {
  icon: 'plus' | 'minus'
  label: string
  disabled: boolean
  onPress: () => void
  testID?: string
}

/**
 * Both buttons receive the same `testID` and tell themselves apart by the icon name, as in `.plus`
 * and `.minus`. A null `about` becomes undefined, so no value is spoken after the label.
 */
function StepButton({ icon, label, about, disabled, onPress, testID }: StepProps) {
  const { colours } = useVantarosTheme()
  const styles = useStyles()

  return (
    <Touchable
      testID={suffixedId(testID, `.${icon}`)}
      role="button"
      aria-label={label}
      accessibilityValue={{ text: about ?? undefined }}
      disabled={disabled}
      hitSlop={6}
      onPress={onPress}
      style={styles.step}
    >
      <StaticSvgIcon
        name={icon}
        width={14}
        height={14}
        fill={disabled ? colours.disabledText : colours.activeColor}
        isUnstyled
      />
    </Touchable>
  )
}

const useStyles = createUseThemedStyles(({ colours }) => ({
  row: { alignItems: 'center', flexDirection: 'row' },
  step: {
    alignItems: 'center',
    backgroundColor: colours.defaultButton,
    borderRadius: 16,
    height: 32,
    justifyContent: 'center',
    width: 32,
  },
  quantity: { color: colours.black, minWidth: 32, textAlign: 'center' },
}))
