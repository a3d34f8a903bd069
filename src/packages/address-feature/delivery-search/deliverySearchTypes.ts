import type { Address, AddressViewMode, DeliveryAddressSelectionAction, GeoLocation } from '../core/address'
import type { DeliverySearchError } from './useDeliverySearchError'

export type DeliverySearchNavigationAction =
  'NavigateFallbackDeliverySearch' | 'NavigatePickupSearch' | 'CloseConfirmAction' | 'EditPin'

export type DeliveryAddressChange = (action: DeliveryAddressSelectionAction, address?: Address) => void

/** Ends the pick before, and tells whether this one still counts. Requests waited for with it show as progress. */
export type StartPick = () => {
  isLatest: () => boolean
  waitFor: <Answer>(request: Promise<Answer>) => Promise<Answer>
}

/** Ends the pick before, and hands the answer on unless the customer has meanwhile done something else. */
export type AwaitPick = <Answer>(request: Promise<Answer>, onAnswer: (answer: Answer) => void) => void

/** One running search, as its container hands it to the pieces of the scene. Each picks what it needs. */
export type DeliverySearch = {
  viewMode: AddressViewMode
  toggleViewMode: () => void
  /** The selection. */
  deliveryAddress?: Address
  deliveryAddressChange: DeliveryAddressChange
  startPick: StartPick
  awaitPick: AwaitPick
  /** A pick is waiting for an answer. */
  isBusy: boolean
  currentError?: DeliverySearchError
  setCurrentError: (error: DeliverySearchError | undefined) => void
  navigationAction: (action: DeliverySearchNavigationAction) => void
  /** Records the last text for which predictions arrived. */
  setAddressInput: (text: string) => void
}

export type DeliverySearchActionButton = {
  buttonStyle: 'MainAction' | 'AlternativeAction'
  text: string
  onPress?: () => void
  testID?: string
}

export type NearbyLocation = { location?: GeoLocation; isLoading: boolean }
