/*
 * Draws the search field and passes its text on once the typing pauses. The field itself shows
 * each letter at once.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDebouncedCallback } from 'use-debounce'
import { GenericCard } from '#/components/cards/GenericCard'
import { SearchBar } from '#/components/inputs/SearchBar'
import { spacing } from '#/theme/standardTheme'

const TYPING_PAUSE_MS = 250

type Props = { onSearch: (text: string) => void }

/** Holds the text itself, so that the list redraws once for each pause and not for each letter. */
export function MenuSearchBox({ onSearch }: Props) {
  const { t } = useTranslation('menu')
  const [text, setText] = useState('')
  // Each letter starts the wait again: letters at 0, 100 and 200 ms lead to one call at about 450
  // ms, with the last text. Clearing the field by hand takes the same path and sends an empty
  // text.
  const searchAfterPause = useDebouncedCallback(onSearch, TYPING_PAUSE_MS)

  function edit(typed: string) {
    setText(typed)
    searchAfterPause(typed)
  }

  return (
    <GenericCard noPadding style={styles.card}>
      <SearchBar
        testID="store-menu-search"
        placeholder={t('StoreMenuProductSearch', 'Store Menu Product Search')}
        value={text}
        onChangeText={edit}
      />
    </GenericCard>
  )
}

const styles = StyleSheet.create({ card: { marginHorizontal: spacing.large, marginTop: spacing.large } })
