/*
 * Holds the state that the parts of the pickup search share and lays them out in one column. The
 * container owns the error and the typed text and gives its children the means to change them; the
 * chosen place comes from useSelectPickupStore, and its position leads the store list. Once an
 * error is set, its panel takes the list's place while the search field stays, so the customer can
 * type again.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { createUseStyles, useBreakpoints } from '#/packages/ubo-ux'
import { PickupAutocompleteSearchComponent } from './PickupAutocompleteSearchComponent'
import type { PickupSearchError } from './pickupSearch'
import { PickupStoreErrorComponent } from './PickupStoreErrorComponent'
import { PickupStoreList } from './PickupStoreList'
import { usePickupSearchViewSwitcher } from './usePickupSearchViewSwitcher'
import { useSelectPickupStore } from './useSelectPickupStore'

const WIDE_SCREEN_WIDTH = 480

type Props = {
  /** Whether another screen shows above this one. */
  isCovered?: boolean
}

export function PickupStoreSearchScene({ isCovered }: Props) {
  const styles = useStyles()
  const { isMobile } = useBreakpoints()

  // On wider screens the column stops at 480 and sits in the centre; on mobile it fills the width.
  return (
    <View style={[styles.column, !isMobile && styles.narrowed]}>
      <PickupStoreSearchContainer isCovered={isCovered} />
    </View>
  )
}

function PickupStoreSearchContainer({ isCovered }: Props) {
  const styles = useStyles()
  const [error, setError] = useState<PickupSearchError>()
  const [searchInput, setSearchInput] = useState('')
  const { pickupSearchViewMode, togglePickupSearchViewModeChange } = usePickupSearchViewSwitcher()
  const { pickupStoreChange, pickupStoreValidation } = useSelectPickupStore({ setError })
  // One bundle serves both the field and the error panel, so either can change the text, the error
  // and the chosen place.
  const search = { error, setError, setSearchInput, pickupStoreChange }

  // Showing the error unmounts the list, so local state in its hooks starts afresh once the error
  // is cleared.
  return (
    <>
      <View style={styles.field}>
        <PickupAutocompleteSearchComponent
          {...search}
          searchInput={searchInput}
          viewMode={pickupSearchViewMode}
          toggleViewMode={togglePickupSearchViewModeChange}
        />
      </View>
      {error ? (
        <PickupStoreErrorComponent {...search} />
      ) : (
        <PickupStoreList
          searchInput={searchInput}
          isCovered={isCovered}
          pickupGeolocation={pickupStoreValidation?.storeProviderDetails.locationSearch}
          setError={setError}
        />
      )}
    </>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  column: { flexGrow: 1, flexShrink: 1, width: '100%', alignSelf: 'center' },
  narrowed: { maxWidth: WIDE_SCREEN_WIDTH },
  field: { padding: size[400] },
}))
