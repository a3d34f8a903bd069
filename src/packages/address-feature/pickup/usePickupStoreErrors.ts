/*
 * Turns the current pickup search error into the texts and the button of an error panel, or into
 * `undefined` when there is no error. The error code and the market pick a panel, whose wordings
 * are then translated with an English default. The button either opens the manual search or puts
 * the search back to its start.
 */
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { AddressSearchErrorCodes } from '../core/addressErrorCodes'
import { StoreDeliveryErrorCodes } from '../delivery-search/deliverySearchErrorCodes'
import type { PickupSearchControls, PickupSearchError } from './pickupSearch'

export type PickupErrorProps = PickupSearchControls & { error: PickupSearchError | undefined }

type Wording = [key: string, defaultValue: string]
type Panel = { heading: Wording; content: Wording; button: Wording; leadsToManualSearch?: true }

const GENERIC_PANEL: Panel = {
  heading: ['StoreSearchGenericError', 'Something went wrong'],
  content: ['StoreSearchGenericErrorSubtitle', 'Please try again.'],
  button: ['StoreSearchButtonRetry', 'Try again'],
}

/**
 * The last panel keeps the generic texts and changes only the button, so in Taiwan the customer
 * reads the same message with "Try again" instead.
 */
const PANELS: Partial<Record<string, Panel>> = {
  [StoreDeliveryErrorCodes.OutOfDeliveryArea]: {
    heading: ['NoStoreFound', 'No Store Found'],
    content: [
      'NoStoreFoundSubtitle',
      "We don't currently have a store within 50km of your selected location.",
    ],
    button: ['SearchAnotherArea', 'Search another area'],
  },
  [AddressSearchErrorCodes.NoPredictionsFound]: {
    heading: ['NoLocationSuggestionsFound', 'No Location Suggestions Found'],
    content: [
      'NoLocationSuggestionsFoundSubtitle',
      'Try shortening or searching something else to get a match.',
    ],
    button: GENERIC_PANEL.button,
  },
  [AddressSearchErrorCodes.UnknownErrorCallingSearchProvider]: {
    ...GENERIC_PANEL,
    button: ['ManualPickup', 'Manual Pickup'],
    leadsToManualSearch: true,
  },
}

function panelFor({ errorCode }: PickupSearchError, market: string): Panel {
  // A code without a panel of its own, such as `ErrorFindingDeliveryStore`, gets the generic one.
  const panel = PANELS[errorCode] ?? GENERIC_PANEL
  // Taiwan does not offer the manual search.
  return panel.leadsToManualSearch && market === 'TW' ? GENERIC_PANEL : panel
}

export function usePickupStoreErrors({
  error,
  setError,
  setSearchInput,
  pickupStoreChange,
}: PickupErrorProps) {
  const { t } = useTranslation('store-search')
  const { currentCountryCode } = useCustomer()
  const { navigateToFallbackPickupSearch } = useNavigation()
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!error) return undefined

  const { heading, content, button, leadsToManualSearch } = panelFor(error, currentCountryCode)
  const textOf = ([key, defaultValue]: Wording) => t(key, { defaultValue })

  // Selection, text and error go together, so that no old place or message outlives the emptied
  // search box.
  function resetSearch() {
    pickupStoreChange('UnSelectingStore')
    setSearchInput('')
    setError(undefined)
  }

  // `as const` keeps `size` and `type` as literal types instead of plain strings.
  return {
    heading: textOf(heading),
    content: textOf(content),
    buttonProps: {
      size: 'large',
      type: 'accent',
      label: textOf(button),
      onPress: leadsToManualSearch ? navigateToFallbackPickupSearch : resetSearch,
    },
  } as const
}
