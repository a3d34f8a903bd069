/**
 * Names the steps of the delivery search that can be reported and decides which of them count as
 * interactions in a market. A configuration holds a default list and optional lists per market. A
 * lookup merges the two for the market, then picks the entry of the event type, or undefined if
 * there is none. The configuration is an argument, so the lookup also works on a table other than
 * the one defined here.
 */
export type DeliveryInteractEventType =
  | 'AddressOutOfDeliveryArea'
  | 'AddressRequiredManualAddressAttributeInput'
  | 'AddressSearchToolTipShown'
  | 'CompleteCanDeliver'
  | 'ConfirmAddressMaps'
  | 'CustomerPlacedOrder'
  | 'FallBackAddressSearchAddressSearched'
  | 'FallBackAddressSearchAddressSelected'
  | 'FallBackAddressSearchNoAddressFound'
  | 'LandedDeliveryAutoCompletePage'
  | 'LocationServicesOff'
  | 'LocationServicesOn'
  | 'NoAddressFoundSelection'
  | 'NoSuggestionsFound'
  | 'PinMove'
  | 'SelectedAddressIncomplete'
  | 'SelectedAutoCompleteAddress'
  | 'SelectedClassicDeliverySearch'
  | 'SelectedCurrentLocation'
  | 'SelectedDeliveryAddress'
  | 'SelectedLandedAddress'
  | 'SelectedListView'
  | 'SelectedMapsView'
  | 'SelectedNonLandedAddress'
  | 'SelectedPickup'
  | 'SelectedRecentLocation'
  | 'StoreServiceError'
  | 'UserInputChange'
  | 'ViewMapsAddressIncomplete'

type EventEntry = {
  deliveryInteractEventType: DeliveryInteractEventType
  reportType: 'interaction'
  /**
   * Takes effect on a market's entries only, since the default list is not filtered by it.
   */
  excludeFromReporting?: boolean
}

export type DeliveryAnalyticsConfiguration = {
  default: EventEntry[]
  marketsOverrides?: Partial<Record<string, EventEntry[]>>
}

/** The steps that also count as analytics interactions. */
export const deliveryAnalyticsEventsConfiguration: DeliveryAnalyticsConfiguration = {
  default: [
    { deliveryInteractEventType: 'LandedDeliveryAutoCompletePage', reportType: 'interaction' },
    { deliveryInteractEventType: 'SelectedRecentLocation', reportType: 'interaction' },
    { deliveryInteractEventType: 'SelectedCurrentLocation', reportType: 'interaction' },
    { deliveryInteractEventType: 'SelectedDeliveryAddress', reportType: 'interaction' },
  ],
}

/** A market's entry replaces the default entry of its event type, or removes it. */
function getDeliveryAnalyticsEventsForMarket(
  market: string,
  configuration: DeliveryAnalyticsConfiguration,
): EventEntry[] {
  const overrides = configuration.marketsOverrides?.[market] ?? []
  // Excluded entries are in this set too. They first push out the default entry and are then
  // filtered out themselves, so the event type disappears: a default PinMove with an excluded
  // PinMove for JP leaves JP without one, while AU keeps the default.
  const overridden = new Set(overrides.map((entry) => entry.deliveryInteractEventType))
  return [
    ...configuration.default.filter((entry) => !overridden.has(entry.deliveryInteractEventType)),
    ...overrides.filter((entry) => !entry.excludeFromReporting),
  ]
}

export function getDeliveryAnalyticsEventConfiguration(
  eventType: DeliveryInteractEventType,
  market: string,
  configuration: DeliveryAnalyticsConfiguration,
): EventEntry | undefined {
  return getDeliveryAnalyticsEventsForMarket(market, configuration).find(
    (entry) => entry.deliveryInteractEventType === eventType,
  )
}
