/*
 * Builds the button offered when a search leads nowhere and decides what a press does. With the
 * map fallback switched off it asks the host to navigate to its own search. With it on, it changes
 * to the map view at the selected address, at the place found for the typed text or at the
 * market's default address. useFallbackContext collects what this needs from hooks, so that plain
 * functions such as the panel builders can create the button.
 */
import type { TFunction } from 'i18next'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useFeatures, useTranslation } from '../../contexts/AddressFeatureContext'
import type { Address } from '../../core/address'
import type { AddressSearchResult } from '../../core/addressSearchResult'
import { getDisplayAddressByCountry } from '../../maps/marketMaps'
import type { DeliverySearch, DeliverySearchActionButton } from '../deliverySearchTypes'
import { useDeliveryAddressSearchProvider } from '../useDeliveryAddressSearchProvider'

export type FallbackSearchProps = Pick<
  DeliverySearch,
  'viewMode' | 'deliveryAddress' | 'deliveryAddressChange' | 'awaitPick' | 'navigationAction'
> & { searchInput?: string }

/**
 * getAddressByAddressLine may be absent, in which case the map starts from the market's default
 * address.
 */
export type FallbackContext = FallbackSearchProps & {
  t: TFunction
  fallbackToMapView: boolean
  currentCountryCode: string
  getAddressByAddressLine?: (line: string) => Promise<AddressSearchResult<Address>>
}

/** The best guess at where the customer will want to place the pin. */
async function findMapStart({
  searchInput,
  getAddressByAddressLine,
  currentCountryCode,
}: FallbackContext): Promise<Address> {
  // Without typed text no lookup is made. No text, no lookup function and a result without data
  // all lead to the market's default address.
  const found = searchInput ? (await getAddressByAddressLine?.(searchInput))?.data : undefined
  if (!found) return getDisplayAddressByCountry(currentCountryCode)
  if (found.attributes.length > 0) return found
  // A result without attributes is not a full address. It keeps its other details but is marked
  // startingRegion, while one with attributes is returned untouched.
  return {
    ...found,
    addressProviderDetails: { ...found.addressProviderDetails, searchByType: 'startingRegion' },
  }
}

function fallBack(context: FallbackContext) {
  const { fallbackToMapView, viewMode, deliveryAddress, deliveryAddressChange, navigationAction } = context
  if (!fallbackToMapView) return navigationAction('NavigateFallbackDeliverySearch')
  // In the list view a selected address already gives the map its place, so no lookup is needed.
  // In the map view the press goes on to search for a new start.
  if (viewMode === 'List' && deliveryAddress) return deliveryAddressChange('ChangingMapView', deliveryAddress)

  // A market without a map centre has nowhere to open the map.
  const search = findMapStart(context).catch(() => undefined)
  // awaitPick drops the answer if the customer has done something else in the meantime. After a
  // rejection start is undefined, and the selection stays as it is.
  context.awaitPick(search, (start) => start && deliveryAddressChange('ChangingMapView', start))
}

/** The way out when the search leads nowhere: the host's classic search, or the map. */
export function getFallbackSearchButton(context: FallbackContext): DeliverySearchActionButton {
  return {
    buttonStyle: 'AlternativeAction',
    text: context.t('AddressSearchButtonManual'),
    onPress: () => fallBack(context),
  }
}

export function useFallbackContext(props: FallbackSearchProps): FallbackContext {
  const { t } = useTranslation('delivery-address')
  const { currentCountryCode } = useCustomer()
  const { getAddressByAddressLine } = useDeliveryAddressSearchProvider(props)
  const { featureEnabled } = useFeatures()
  const [fallbackToMapView] = featureEnabled('DeliveryAddressSearch-FallbackToMapView')

  return { ...props, t, currentCountryCode, getAddressByAddressLine, fallbackToMapView }
}

export function useFallbackSearchComponent(props: FallbackSearchProps): DeliverySearchActionButton {
  return getFallbackSearchButton(useFallbackContext(props))
}
