/*
 * Shows the chosen label on a button that opens a `DropdownList`. This component owns whether the
 * list is open and where it stands, while the chosen value stays with the caller. A choice goes
 * from the list straight to `onValueChange`, and the list then asks to be removed through
 * `onClosed`.
 */
import { useState } from 'react'
import { Pressable, Text, View } from 'react-native'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { clampFontScale } from '#/theme/useThemeParams'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { suffixedId } from '../testIds'
import { DropdownList } from './DropdownList'
import { chosenLabel, type PickerProps } from './pickerProps'
import { useDropdownStyles } from './usePlacement'

export function DropdownPicker(props: PickerProps) {
  const { items, selectedValue, onValueChange, hasError = false, accessibilityLabel, testID } = props
  // The button's view is kept in state and not in a ref object, so that mounting it causes a
  // render in which `useDropdownStyles` receives the view.
  const [anchor, setAnchor] = useState<View | null>(null)
  // This stays true while the list shrinks, because `onClosed` comes after the animation. The
  // button therefore keeps its open colour until the list is gone.
  const [open, setOpen] = useState(false)
  const placement = useDropdownStyles(anchor, open)
  const styles = useStyles({ open, hasError })
  const label = chosenLabel(props)

  return (
    <View testID={testID}>
      <Pressable
        ref={setAnchor}
        testID={suffixedId(testID, '.pickerButton')}
        role="button"
        aria-label={accessibilityLabelGenerator([accessibilityLabel, label])}
        aria-expanded={open}
        onPress={() => setOpen(true)}
        style={[styles.pickerButton, hasError && styles.errorButton]}
      >
        <Text numberOfLines={1} style={styles.pickerText}>
          {label}
        </Text>
        <StaticSvgIcon name={hasError ? 'errorIcon' : 'dropdown'} isUnstyled />
      </Pressable>
      {open && (
        <DropdownList
          items={items}
          selectedValue={selectedValue}
          onValueChange={onValueChange}
          placement={placement}
          onClosed={() => setOpen(false)}
        />
      )}
    </View>
  )
}

/**
 * The button's height follows the limited font scale: a limited scale of 1.5 gives 36 * 1.5 = 54.
 * `errorButton` comes after `pickerButton` in the style array, so a picker with an error keeps the
 * error background even while open.
 */
const useStyles = createUseThemedStyles(
  (
    { colours, fontSizes, fontWeights, spacing },
    { open, hasError }: { open: boolean; hasError: boolean },
    { fontScale },
  ) => ({
    pickerButton: {
      alignItems: 'center',
      backgroundColor: open ? 'lightgray' : colours.inputBackground,
      borderRadius: 10,
      flexDirection: 'row',
      height: 36 * clampFontScale(fontScale),
      paddingHorizontal: spacing.large,
    },
    errorButton: { backgroundColor: colours.defaultErrorBackground },
    pickerText: {
      ...textStyle(fontSizes.textInput, fontWeights.text).text,
      color: hasError ? colours.defaultError : colours.black,
      flex: 1,
    },
  }),
)
