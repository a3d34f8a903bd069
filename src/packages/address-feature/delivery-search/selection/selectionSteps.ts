/*
 * Holds the steps that the event handlers share, each ending in a written selection, an error or
 * both. matchWithProviderAndLookUp validates the provider's answer and can pass it to
 * lookUpDeliveryStore, which finds the store for a position; writeSelection puts the result into
 * the search's state.
 */
import type {
  Address,
  DeliveryAddressSelectionAction,
  DeliveryAddressStatus,
  MethodAddressSelected,
} from '../../core/address'
import { AddressSearchErrorCodes } from '../../core/addressErrorCodes'
import { DeliveryAddressErrorCodes, GenericDeliverySearchErrorCodes } from '../deliverySearchErrorCodes'
import type { SelectionContext } from './selectionContext'
import { validateSelection } from './validateSelection'

const { UnknownErrorContactSupport } = GenericDeliverySearchErrorCodes

/**
 * Actions without an entry, such as 'ConfirmingAddressDetails', fall back to
 * 'AutoCompleteAddressSearch'. A step that should keep the way the address was first chosen uses
 * currentMethod instead.
 */
const METHODS: Partial<Record<DeliveryAddressSelectionAction, MethodAddressSelected>> = {
  SelectedCurrentLocationAddress: 'CurrentLocation',
  ConfirmingPreAddressDetails: 'PreConfirmAddress',
  SelectedAddressFromMap: 'Map',
  SelectedRecentAddress: 'RecentAddress',
  SelectedAddressFromChome: 'ChomeAddress',
}

export const getMethodAddressSelected = (action: DeliveryAddressSelectionAction) =>
  METHODS[action] ?? 'AutoCompleteAddressSearch'

export const currentMethod = ({ selection }: SelectionContext) =>
  selection?.methodAddressSelected ?? 'AutoCompleteAddressSearch'

/** A store number opens order time, so it is never inherited: not even from the address's own record. */
export function writeSelection(
  { setSelection }: SelectionContext,
  address: Address,
  deliveryAddressStatus: DeliveryAddressStatus,
  methodAddressSelected: MethodAddressSelected,
  deliveryStoreNo?: number,
) {
  // The named fields must follow the spread: an omitted store number then overwrites the address's
  // own with undefined.
  setSelection({
    ...address,
    deliveryAddressStatus,
    deliveryStoreNo,
    methodAddressSelected,
    lastUsed: Date.now(),
  })
}

export async function lookUpDeliveryStore(
  context: SelectionContext,
  address: Address,
  status: DeliveryAddressStatus,
  method: MethodAddressSelected,
) {
  const { geoLocation } = address
  function fail(reportedCode: string, errorCode: string) {
    context.reporter.reportStoreDetailsError(context.addressInput, reportedCode, geoLocation)
    context.setError({ errorCode })
  }

  if (!geoLocation) {
    fail('NoGeoLocation', UnknownErrorContactSupport)
    return writeSelection(context, address, 'UnableToDelivery', method)
  }
  // The position is checked first, so an address without one is refused even when no lookup
  // follows. The status passed in gives way to 'CanDelivery', and no store number is written.
  if (context.flags.skipsStoreLookup) return writeSelection(context, address, 'CanDelivery', method)

  const { canDeliver, storeNo, errorCode } = await context.getDeliveryStoreByGeolocation(geoLocation)
  // A refusal without a code is reported as 'UnableToDeliveryMissingErrorCode', while the customer
  // gets the out-of-area error. With a code, both receive that same code.
  if (!canDeliver) {
    fail(
      errorCode ?? 'UnableToDeliveryMissingErrorCode',
      errorCode ?? DeliveryAddressErrorCodes.OutOfDeliveryArea,
    )
    return writeSelection(context, address, 'UnableToDelivery', method)
  }
  if (!storeNo) return fail('CanDeliveryMissingStoreNo', UnknownErrorContactSupport)
  writeSelection(context, address, status, method, storeNo)
}

/**
 * After the pre-confirm card, differing attributes mean that the provider answered with another
 * address; an empty list is taken as no answer at all.
 */
function unmatchedErrorCode(action: DeliveryAddressSelectionAction, differingAttributes: string[]): string {
  if (action !== 'ConfirmingPreAddressDetails') return DeliveryAddressErrorCodes.ManualStreetNumberNotFound
  return differingAttributes.length > 0
    ? DeliveryAddressErrorCodes.NoAddressFound
    : AddressSearchErrorCodes.UnknownErrorCallingSearchProvider
}

export async function matchWithProviderAndLookUp(
  context: SelectionContext,
  address: Address,
  source: 'AddressProvider' | 'PreConfirmAddress',
  lookUpWhenComplete: boolean,
) {
  const { validMatchingAddress: match, invalidAddressAttributes } = await context.findMatchingDeliveryAddress(
    address,
    source,
    true,
  )
  // This runs before the branches because it sets or clears the error. Without a match its status
  // goes unused, and the setError below replaces whatever error it left.
  const status = validateSelection(context, match ?? address)
  const method = getMethodAddressSelected(context.action)

  if (!match) {
    context.setError({ errorCode: unmatchedErrorCode(context.action, invalidAddressAttributes) })
    writeSelection(
      context,
      { ...address, confirmationStatus: 'NotConfirmed' },
      'HasInvalidAttributes',
      method,
    )
  } else if (status === 'HasRequiredAttributes' && lookUpWhenComplete) {
    await lookUpDeliveryStore(context, match, status, method)
  } else {
    writeSelection(context, match, status, currentMethod(context))
  }
}
