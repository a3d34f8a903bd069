/*
 * Takes one selection event to its outcome. The action picks a handler, which may adjust the
 * address, in most cases has validateSelection judge it, and then either writes the selection as
 * it stands or goes on to look up a store. Handlers act through the context, whose `selection` is
 * the one from before the event. Validation sets or clears the search's error, so it has to run
 * before a step that sets an error of its own, or that error would be lost.
 */
import {
  type Address,
  AddressTypes,
  type AddressViewMode,
  type DeliveryAddressSelectionAction,
  type DeliveryAddressStatus,
} from '../../core/address'
import { getAddressSearchTypeHandlingRulesForAddress } from '../../core/addressTypeHandling'
import {
  ShouldRevalidateAddressOnConfirm,
  ShouldValidateAddressExistsWithAddressProvider,
} from '../../fields/attributeValidation'
import { GenericDeliverySearchErrorCodes } from '../deliverySearchErrorCodes'
import type { SelectionContext } from './selectionContext'
import {
  currentMethod,
  getMethodAddressSelected,
  lookUpDeliveryStore,
  matchWithProviderAndLookUp,
  writeSelection,
} from './selectionSteps'
import { validateSelection } from './validateSelection'

type Handler = (context: SelectionContext, address: Address) => void | Promise<void>

/**
 * Mirrors the rule for a complete address in shouldDisplayConfirmAddress, which shows the card on
 * the map or when additional fields are asked for. The two must change together, or a complete
 * address could wait for a card that does not show.
 */
const skipsConfirmCard = ({ viewMode, flags }: SelectionContext) =>
  viewMode === 'List' && !flags.asksForAdditionalFields

/** A complete address goes straight to the store lookup, unless the confirm card comes first. */
function settle(context: SelectionContext, address: Address, status: DeliveryAddressStatus) {
  const method = getMethodAddressSelected(context.action)
  return status === 'HasRequiredAttributes' && skipsConfirmCard(context)
    ? lookUpDeliveryStore(context, address, status, method)
    : writeSelection(context, address, status, method)
}

function showOnMap(context: SelectionContext, address: Address) {
  // 'Map' is passed outright because context.viewMode is a snapshot that may still say 'List'
  // here, and the address must meet the rules of the view it is about to appear in.
  writeSelection(context, address, validateSelection(context, address, 'Map'), 'Map')
  if (context.viewMode === 'List') context.toggleViewMode()
}

function getLegacyRecentAddressStoreNo({ additionalProperties }: Address): number | undefined {
  // A missing number parses to NaN and '0' to 0, and both come out as undefined, so the caller
  // needs just one check; '12' gives 12.
  return Number.parseInt(additionalProperties?.storeNo ?? '', 10) || undefined
}

/** The host's own addresses name their store, and are trusted. */
const selectLegacyRecentAddress: Handler = (context, address) => {
  const storeNo = getLegacyRecentAddressStoreNo(address)
  if (storeNo) {
    writeSelection(context, address, 'CanDelivery', 'RecentAddress', storeNo)
    context.reporter.reportSelectedAutoCompleteAddress(address)
  } else {
    writeSelection(context, address, 'UnableToDelivery', 'RecentAddress')
    context.setError({ errorCode: GenericDeliverySearchErrorCodes.UnknownErrorContactSupport })
  }
}

const selectRecentAddress: Handler = (context, address) => {
  const { keepsOwnAddressList, confirmsRecentAddresses } = context.flags
  if (!keepsOwnAddressList) return selectLegacyRecentAddress(context, address)

  const status = validateSelection(context, address)
  // These addresses go to the lookup whatever status they were given, and a lookup that finds a
  // store keeps that status. The others are written without a store and wait for the confirm card.
  if (!confirmsRecentAddresses || address.confirmationStatus === 'Confirmed') {
    return lookUpDeliveryStore(context, address, status, 'RecentAddress')
  }
  writeSelection(context, address, status, 'RecentAddress')
  context.reporter.reportSelectedAutoCompleteAddress(address)
}

/** Whether the card let the customer type something that the provider must vouch for. */
function shouldRevalidateOnConfirm(selection: Address | undefined, viewMode: AddressViewMode): boolean {
  if (!selection) return false
  // The status comes from the selection as it was before the card, since the completed address may
  // by now hold what was missing.
  const wasIncomplete =
    selection.deliveryAddressStatus === 'MissingRequiredAttributeManualAddressInputRequired'
  return (
    (wasIncomplete && ShouldValidateAddressExistsWithAddressProvider(selection, viewMode)) ||
    ShouldRevalidateAddressOnConfirm(selection, viewMode)
  )
}

const confirmAddress: Handler = (context, completed) => {
  const { selection, viewMode, flags, reporter } = context
  // The mark survives a provider match, because the provider's attributes are merged into this
  // address. When nothing matches, matchWithProviderAndLookUp turns it into 'NotConfirmed'.
  const address: Address = { ...completed, confirmationStatus: 'Confirmed' }
  if (viewMode === 'Map') reporter.reportConfirmAddressMaps(address)

  if (flags.isPostcodeFirst || shouldRevalidateOnConfirm(selection, viewMode)) {
    return matchWithProviderAndLookUp(context, address, 'AddressProvider', true)
  }
  const status = validateSelection(context, address)
  return status === 'HasRequiredAttributes'
    ? lookUpDeliveryStore(context, address, status, currentMethod(context))
    : writeSelection(context, address, status, currentMethod(context))
}

function needsPreConfirmCard({ action, viewMode, flags }: SelectionContext, address: Address): boolean {
  const flagName = 'DeliveryAddressSearch-ShowPreConfirmAddress'
  const rules = getAddressSearchTypeHandlingRulesForAddress(address, action, viewMode, flagName)
  return flags.isPostcodeFirst && rules.includes('AdditionalLookupAddress')
}

const selectPrediction: Handler = (context, predicted) => {
  const address: Address = { ...predicted, type: AddressTypes.Recent }
  if (needsPreConfirmCard(context, address)) {
    return writeSelection(context, address, 'PreConfirmAddress', currentMethod(context))
  }

  const status = validateSelection(context, address)
  // An invalid prediction that moves to the map is validated again there under the Map rules, so
  // the status found for the list is not written.
  const opensMap =
    status === 'HasInvalidAttributes' && context.viewMode === 'List' && context.flags.opensMapWhenInvalid
  return opensMap ? showOnMap(context, address) : settle(context, address, status)
}

const selectUncheckedAddress: Handler = (context, address) => {
  if (!context.flags.isPostcodeFirst) return settle(context, address, validateSelection(context, address))
  // What the address lacks is judged after the provider has had the chance to supply it.
  context.setError(undefined)
  return matchWithProviderAndLookUp(context, address, 'PreConfirmAddress', skipsConfirmCard(context))
}

const selectPinnedAddress: Handler = (context, pinned) => {
  const address: Address = { ...pinned, type: AddressTypes.Recent }
  writeSelection(context, address, validateSelection(context, address), 'Map')
}

/**
 * The Record type makes a newly added action fail to compile until it has a handler.
 * 'UnSelectingAddress' is left out because it comes without an address, which a handler requires.
 */
const HANDLERS: Record<Exclude<DeliveryAddressSelectionAction, 'UnSelectingAddress'>, Handler> = {
  SelectedRecentAddress: selectRecentAddress,
  ConfirmingAddressDetails: confirmAddress,
  SelectedAddressFromAutoComplete: selectPrediction,
  SelectedCurrentLocationAddress: selectUncheckedAddress,
  ConfirmingPreAddressDetails: selectUncheckedAddress,
  SelectedAddressFromMap: selectPinnedAddress,
  // A confirmed address gets neither the map nor the card, so one that is reopened is confirmed no longer.
  ChangingMapView: (context, address) => showOnMap(context, { ...address, confirmationStatus: undefined }),
  // 'CanDelivery' is assumed without validation, but a refusal by the lookup still replaces it
  // with 'UnableToDelivery'.
  SelectedAddressFromChome: (context, address) =>
    lookUpDeliveryStore(context, address, 'CanDelivery', 'ChomeAddress'),
}

/** Every way of choosing an address ends here. What needs no answer from outside happens before it returns. */
export async function applySelectionEvent(context: SelectionContext, address?: Address): Promise<void> {
  // A handler runs synchronously up to its first await, so a plain write is done when the call
  // returns. Actions other than unselecting do nothing without an address.
  const { action } = context
  if (action === 'UnSelectingAddress') context.setSelection(undefined)
  else if (address) await HANDLERS[action](context, address)
}
