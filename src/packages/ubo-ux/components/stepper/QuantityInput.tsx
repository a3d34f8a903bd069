/*
 * Shows a local draft during editing and the caller's `quantity` otherwise; `edit` writes the
 * draft, `commit` clears it.
 */
import clamp from 'lodash/clamp'
import { useState } from 'react'
import { TextInput, type StyleProp, type TextStyle } from 'react-native'
import { useTranslation } from '../../runtime/translation'

type Props = {
  quantity: number
  min: number
  max: number
  onCommit: (quantity: number) => void
  style: StyleProp<TextStyle>
  testID?: string
}

/** Keeps what is typed within range, and hands it over only when the field is left. */
export function QuantityInput({ quantity, min, max, onCommit, style, testID }: Props) {
  const { t } = useTranslation()
  // Undefined means no edit is under way, while an empty string is a field the user has emptied;
  // `??` keeps the two apart.
  const [draft, setDraft] = useState<string>()

  function edit(text: string) {
    const typed = Number.parseInt(text, 10)
    // With a range of 0 to 99, "500" becomes "99" and "7x" becomes "7".
    setDraft(Number.isNaN(typed) ? '' : String(clamp(typed, min, max)))
  }

  function commit() {
    // An empty draft is dropped without a call. The string "0" is truthy, so a typed zero is
    // handed over.
    if (draft) onCommit(Number(draft))
    setDraft(undefined)
  }

  return (
    <TextInput
      value={draft ?? String(quantity)}
      onChangeText={edit}
      onBlur={commit}
      inputMode="numeric"
      selectTextOnFocus
      aria-label={t('number')}
      testID={testID}
      style={style}
    />
  )
}
