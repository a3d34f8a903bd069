/*
 * A search field that holds its own text, formats each edit and hands the formatted text to its
 * parent. The parent's value is only the starting text, so a parent that wants to empty or replace
 * the text has to mount a new field, for instance by changing its `key`. Clearing takes the same
 * path as typing, with an empty text.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { createUseStyles, Search } from '#/packages/ubo-ux'
import { useTranslation } from '../../contexts/AddressFeatureContext'
import { useFormatSearchInput } from '../../formatting/useFormatSearchInput'
import type { DeliverySearch } from '../deliverySearchTypes'

type Props = Pick<DeliverySearch, 'viewMode' | 'toggleViewMode'> & {
  testID: string
  placeholder: string
  /** Read once, when the field appears. */
  defaultValue?: string
  onChange: (text: string) => void
  displayMapListToggle?: boolean
  mask?: string
}

export function DeliveryAddressSearchInput({
  testID,
  placeholder,
  defaultValue = '',
  onChange,
  viewMode,
  displayMapListToggle,
  toggleViewMode,
  mask,
}: Props) {
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  const format = useFormatSearchInput()
  const [text, setText] = useState(defaultValue)

  function edit(typed: string) {
    // Formatted once, so that the field and the parent hold the same text.
    const formatted = format(typed)
    setText(formatted)
    onChange(formatted)
  }

  // Icon and label describe the view a press leads to, not the current one: in the list view the
  // button shows a map.
  const otherView =
    viewMode === 'List'
      ? ({ icon: 'map', accessibilityLabel: t('switchToMapView', 'Switch to map view') } as const)
      : ({
          icon: 'format-list-bulleted',
          accessibilityLabel: t('switchToListView', 'Switch to list view'),
        } as const)

  return (
    <View testID={`${testID}.search-input`} style={viewMode === 'List' && styles.inset}>
      <Search
        trackingId="address-search"
        prefix="search"
        value={text}
        placeholder={placeholder}
        mask={mask}
        isOverlay={viewMode === 'Map'}
        onChangeText={edit}
        onClear={() => edit('')}
        suffix={displayMapListToggle ? { ...otherView, onPress: toggleViewMode } : undefined}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ inset: { paddingHorizontal: size[400] } }))
