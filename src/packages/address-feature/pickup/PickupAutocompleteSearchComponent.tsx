/*
 * Lets the customer type a place, offers predictions for it in a popover and passes on the one
 * chosen. Each edit is formatted once, and that text feeds both the shared search input and the
 * prediction lookup. The popover hangs on the field's own view, held in state as the anchor: an
 * edit sets it, while a choice, a clear or a close removes it.
 */
import { useRef, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { Search } from '#/packages/ubo-ux'
import { useFeatures, useTranslation } from '../contexts/AddressFeatureContext'
import type { AddressViewMode } from '../core/address'
import { useFormatSearchInput } from '../formatting/useFormatSearchInput'
import { PickupPredictionsList } from './PickupPredictionsList'
import type { PickupSearchControls, PickupSearchError } from './pickupSearch'
import { usePickupStorePredictions } from './usePickupStorePredictions'

type Props = PickupSearchControls & {
  error: PickupSearchError | undefined
  searchInput: string
  viewMode: AddressViewMode
  toggleViewMode: () => void
}

/** The button that leads out of each view mode. */
const TOGGLES = {
  List: { icon: 'map', key: 'switchToMapView', defaultValue: 'Switch to map view' },
  Map: { icon: 'format-list-bulleted', key: 'switchToListView', defaultValue: 'Switch to list view' },
} as const

function useViewToggle({ viewMode, toggleViewMode }: Props) {
  const { t } = useTranslation('store-search')
  const offered = useFeatures().featureEnabled(
    'PickupStoreSearch-ProvideMapViewOption',
    'PickupStoreSearch-ProvideListViewOption',
  )
  // Both features must be on, since the button has to lead out of either view mode; with one of
  // them off there is no button at all.
  if (offered.includes(false)) return undefined

  const { icon, key, defaultValue } = TOGGLES[viewMode]
  return { icon, onPress: toggleViewMode, accessibilityLabel: t(key, { defaultValue }) }
}

export function PickupAutocompleteSearchComponent(props: Props) {
  const { error, searchInput, setSearchInput, pickupStoreChange } = props
  const { t } = useTranslation('store-search')
  const formatSearchInput = useFormatSearchInput()
  const toggle = useViewToggle(props)
  const { predictions, onInputChange, onSelectAddress, clearInput } = usePickupStorePredictions(props)
  const field = useRef<View>(null)
  const [anchorEl, setAnchorEl] = useState<View | null>(null)

  function edit(typed: string) {
    const text = formatSearchInput(typed)
    setSearchInput(text)
    onInputChange(text)
    // The ref is null until the view has mounted, so it is read here, in the event. Putting it in
    // state makes the list render again with its anchor.
    setAnchorEl(field.current)
    // Emptying the field by hand also drops the chosen place, as clear does.
    if (!text) pickupStoreChange('UnSelectingStore')
  }

  function clear() {
    setSearchInput('')
    clearInput()
    pickupStoreChange('UnSelectingStore')
    setAnchorEl(null)
  }

  function choose(addressId: string) {
    // The selection isn't awaited: the list closes and the keyboard goes down while it may still
    // be running.
    void onSelectAddress(addressId)
    setAnchorEl(null)
    Keyboard.dismiss()
  }

  return (
    <View ref={field} testID="pickup-autocomplete-search-input" collapsable={false}>
      <Search
        trackingId="pickup-search-postcode"
        prefix="search"
        placeholder={t('Search Bar Placeholder Text', { defaultValue: 'Search by Suburb or Postcode' })}
        value={searchInput}
        hasError={error !== undefined}
        suffix={toggle}
        onChangeText={edit}
        onClear={clear}
      />
      <PickupPredictionsList
        anchorEl={anchorEl}
        predictions={predictions}
        onClose={() => setAnchorEl(null)}
        onSelectAddress={choose}
      />
    </View>
  )
}
