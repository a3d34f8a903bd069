/*
 * Chooses the picker that suits the platform and the flags, and keeps the caller's selection
 * within the list on offer.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { system } from '#/platform/system'
import { DropdownPicker } from './DropdownPicker'
import { InlinePicker } from './InlinePicker'
import { IOSPicker } from './IOSPicker'
import type { PickerItem, PickerProps } from './pickerProps'

type Props = PickerProps & { useIOSDropdownPicker?: boolean; usePopupForIOS?: boolean }

/** A choice of one among several. It falls back to the first item whenever a new list lacks the chosen one. */
export function Picker({ useIOSDropdownPicker: asDropdown, usePopupForIOS: asPopup, ...picker }: Props) {
  const { items, selectedValue, onValueChange } = picker

  // The effect event reads the latest selection and callback, yet the check runs only when `items`
  // is a new array. With A and B on offer and C selected, it reports A; an empty list reports
  // nothing.
  const keepChoiceValid = useEffectEvent((offered: readonly PickerItem[]) => {
    const [first] = offered
    const isOffered = Boolean(selectedValue) && offered.some(({ value }) => value === selectedValue)
    if (first && !isOffered) onValueChange?.(first.value)
  })
  useEffect(() => keepChoiceValid(items), [items])

  // On iOS the dropdown flag wins over the popup flag; elsewhere both are ignored.
  const isIos = system.os === 'ios'
  if (isIos && asDropdown) return <DropdownPicker {...picker} />
  if (isIos && asPopup) return <IOSPicker {...picker} />

  return (
    <View style={!isIos && styles.androidRow}>
      <InlinePicker {...picker} />
    </View>
  )
}

const styles = StyleSheet.create({ androidRow: { alignItems: 'center', flexDirection: 'row', height: 32 } })
