/*
 * Shows the chosen option in a field and opens a list of options in a popover when pressed. The
 * caller owns the selection: picking an option closes the list and calls back, and the field's
 * text changes only once a new `selected` arrives. Whether the list is open is kept as the view
 * that the popover is anchored to, so the two cannot disagree.
 */
import { useRef, useState } from 'react'
import { Text, type View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import { ActionList } from '../action-list/ActionList'
import { FieldFrame, type FieldProps } from '../field/FieldFrame'
import { boxInState, FIELD_SIZES, type FieldSize, useFieldStyles } from '../field/fieldStyles'
import { Icon, type IconName } from '../icon/Icon'
import { Popover } from '../popover/Popover'

/**
 * The label is what the user reads, while the value is what gets compared and handed back.
 */
export type SelectOption<Value = string> = { label: string; value: Value; disabled?: boolean }

type Props<Value> = FieldProps & {
  options: readonly SelectOption<Value>[]
  selected?: Value
  onSelect: (value: Value) => void
  prefix?: IconName
  testID?: string
}

export function Select<Value extends string | number>({
  options,
  selected,
  onSelect,
  prefix,
  testID,
  ...field
}: Props<Value>) {
  // `field` is also passed on whole to the frame and to the box styles, so these names are only
  // the parts needed here.
  const { trackingId, label, placeholder, disabled = false, size = 'default' } = field
  const fieldStyles = useFieldStyles(size)
  const styles = useStyles(size)
  // Points at the pressable box, which becomes the popover's anchor on a press.
  const box = useRef<View>(null)
  // Null while the list is closed. Closing it, by a choice or by the popover's own request, means
  // setting this back to null.
  const [anchor, setAnchor] = useState<View | null>(null)

  const isOpen = anchor !== null
  // Options are matched by strict equality, so a value of 0 is found like any other. With no match
  // the placeholder is shown.
  const shownText = options.find(({ value }) => value === selected)?.label ?? placeholder
  // Keys are the values as strings, so they must stay distinct in that form: 1 and "1" in one list
  // would share a key.
  const items = options.map((option) => ({
    key: String(option.value),
    label: option.label,
    disabled: option.disabled,
    selected: option.value === selected,
    // Closes the list first and then tells the caller, whether or not the option was already
    // selected.
    onSelect: () => {
      setAnchor(null)
      onSelect(option.value)
    },
  }))

  return (
    <FieldFrame {...field}>
      <ReportingPressable
        ref={box}
        trackingId={trackingId}
        testID={testID}
        component="Select"
        role="combobox"
        aria-label={label || placeholder || shownText}
        aria-expanded={isOpen}
        accessibilityValue={{ text: shownText }}
        accessible={!disabled}
        disabled={disabled}
        onPress={() => setAnchor(box.current)}
        style={(state) => [boxInState(fieldStyles, state, { ...field, active: isOpen }), styles.container]}
      >
        {prefix && <SelectIcon name={prefix} size={size} tone={disabled ? 'disabled' : 'primary'} />}
        <Text
          style={[
            fieldStyles.input,
            selected === undefined && styles.placeholder,
            disabled && fieldStyles.disabledText,
          ]}
        >
          {shownText}
        </Text>
        <SelectIcon name="arrow-drop-down" size={size} tone={disabled ? 'disabled' : 'secondary'} />
      </ReportingPressable>
      {isOpen && (
        <Popover
          trackingId={trackingId}
          anchorEl={anchor}
          onClose={() => setAnchor(null)}
          style={styles.popover}
        >
          <ActionList trackingId={trackingId} testID={partId(testID, 'options')} items={items} />
        </Popover>
      )}
    </FieldFrame>
  )
}

/**
 * A tone is a key of the theme's content colours, and the size is that of the field, from which
 * the icon's own size is looked up.
 */
type SelectIconProps = { name: IconName; size: FieldSize; tone: 'primary' | 'secondary' | 'disabled' }

/**
 * Shared by the leading icon and the arrow, so that both scale with the field. Neither is
 * accessible, since the box already speaks for them.
 */
function SelectIcon({ name, size, tone }: SelectIconProps) {
  const theme = useTheme()
  const styles = useStyles(size)
  return (
    <Icon
      name={name}
      size={theme.size[FIELD_SIZES[size].icon]}
      color={theme.colors.content[tone]}
      accessible={false}
      style={styles.icon}
    />
  )
}

/**
 * The field size sets only a minimum height, which lets the box grow with its text. The popover
 * has a maximum height, so a long list cannot stretch it without limit.
 */
const useStyles = createUseStyles(({ colors, size }, fieldSize: FieldSize) => ({
  container: { minHeight: size[FIELD_SIZES[fieldSize].height], paddingHorizontal: size[400] },
  placeholder: { color: colors.content.tertiary },
  icon: { marginRight: size[200] },
  popover: { maxHeight: size[4500] },
}))
