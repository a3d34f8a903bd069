/*
 * Wraps the pickup search in an error boundary inside the screen, so a search that fails to render
 * is replaced by the package's error view while the screen around it stays. That view's `setError`
 * callback resets the boundary, which mounts the search again.
 */
import { useIsFocused } from '@react-navigation/native'
import noop from 'lodash/noop'
import { ErrorBoundary, type FallbackProps } from 'react-error-boundary'
import { Screen } from '#/components/screen/Screen'
import { AddressSearchErrorCodes } from '#/packages/address-feature/core/addressErrorCodes'
import { PickupStoreErrorComponent } from '#/packages/address-feature/pickup/PickupStoreErrorComponent'
import { PickupStoreSearchScene } from '#/packages/address-feature/pickup/PickupStoreSearchScene'
import { useTheme } from '#/packages/ubo-ux'

const PROVIDER_FAILURE = { errorCode: AddressSearchErrorCodes.UnknownErrorCallingSearchProvider }

/** The package's pickup search as a screen of the app. */
export function PickupStoreSearchAutocompleteScene() {
  const { colors } = useTheme()
  // A screen pushed on top takes the focus away, and the search then counts as covered.
  const isFocused = useIsFocused()

  return (
    <Screen
      screenName="pickup-address-auto-complete"
      screenClass="pickup-address-results-scene"
      backgroundColor={colors.surface.primary}
    >
      <ErrorBoundary FallbackComponent={FallbackError}>
        <PickupStoreSearchScene isCovered={!isFocused} />
      </ErrorBoundary>
    </Screen>
  )
}

/**
 * The failed search is unmounted by now, so there is no input or chosen store to update and those
 * two callbacks do nothing. The value given to `setError` is dropped, since any call means another
 * attempt.
 */
function FallbackError({ resetErrorBoundary }: FallbackProps) {
  return (
    <PickupStoreErrorComponent
      error={PROVIDER_FAILURE}
      setError={() => resetErrorBoundary()}
      setSearchInput={noop}
      pickupStoreChange={noop}
    />
  )
}
