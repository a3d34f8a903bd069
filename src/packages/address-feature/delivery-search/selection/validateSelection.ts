/*
 * Judges an address for the selection steps. The validation result is reported, then turned into a
 * verdict of a status and perhaps an error, and the error is written to the search while the
 * status goes back to the caller. Whether a gap may be filled by typing depends on the action as
 * well as on the address.
 */
import type { Address, AddressViewMode, DeliveryAddressStatus } from '../../core/address'
import { AddressAttributeValidationErrorCode } from '../../core/addressErrorCodes'
import { getAddressSearchTypeHandlingRulesForAddress } from '../../core/addressTypeHandling'
import { GenericDeliverySearchErrorCodes } from '../deliverySearchErrorCodes'
import type { DeliverySearchError } from '../useDeliverySearchError'
import {
  type AddressValidationResult,
  firstAttributeNameWithErrorCode,
  joinAttributeNamesWithErrorCode,
} from './addressValidationResult'
import type { SelectionContext, SelectionReporter } from './selectionContext'

type Verdict = { status: DeliveryAddressStatus; error?: DeliverySearchError }

const {
  ManualInputOfAttributeRequired,
  MissingRequiredAddressAttribute,
  RequiredWhenNoAlternativeAttributeAvailable,
} = AddressAttributeValidationErrorCode

const missing = (reason: string): Verdict => ({
  status: 'HasInvalidAttributes',
  error: { errorCode: MissingRequiredAddressAttribute, reason },
})

/**
 * Analytics gets the first attribute concerned, while the error's reason from judge joins the
 * names for the customer's message or the log.
 */
function reportValidationOutcome(reporter: SelectionReporter, result: AddressValidationResult) {
  const { errorCode } = result
  if (errorCode === MissingRequiredAddressAttribute) {
    reporter.reportSelectedAddressIncomplete(firstAttributeNameWithErrorCode(result, errorCode))
  } else if (errorCode === ManualInputOfAttributeRequired) {
    reporter.reportManualAddressAttributeEntryRequired(getManualInputAttributeName(result))
  }
}

/**
 * Confirming the details means the customer has already had the card, so a gap that remains is an
 * error. For a prediction the address's handling rules decide; the other actions allow typing.
 */
function allowsManualInput(
  { action }: SelectionContext,
  address: Address,
  viewMode: AddressViewMode,
): boolean {
  if (action !== 'SelectedAddressFromAutoComplete') return action !== 'ConfirmingAddressDetails'
  return !getAddressSearchTypeHandlingRulesForAddress(address, action, viewMode).includes(
    'DisallowManualInputRule',
  )
}

const getManualInputAttributeName = (result: AddressValidationResult) =>
  firstAttributeNameWithErrorCode(result, ManualInputOfAttributeRequired)

/**
 * The typed-in case carries no error on purpose of the card: shouldDisplayConfirmAddress returns
 * false while an error is set, so adding one would hide the fields to fill in.
 */
function resolveManualInputRequired(result: AddressValidationResult, canBeTypedIn: boolean): Verdict {
  return canBeTypedIn
    ? { status: 'MissingRequiredAttributeManualAddressInputRequired' }
    : missing(getManualInputAttributeName(result))
}

function judge(result: AddressValidationResult, canBeTypedIn: boolean): Verdict {
  if (result.isValidAddress) return { status: 'HasRequiredAttributes' }

  const { errorCode } = result
  switch (errorCode) {
    case MissingRequiredAddressAttribute:
      // '&&' joins attributes that are all needed, as in 'a&&b'; the '||' below joins
      // alternatives, of which one is enough.
      return missing(joinAttributeNamesWithErrorCode(result, errorCode, '&&'))
    case RequiredWhenNoAlternativeAttributeAvailable:
      return missing(joinAttributeNamesWithErrorCode(result, errorCode, '||'))
    case ManualInputOfAttributeRequired:
      return resolveManualInputRequired(result, canBeTypedIn)
    default:
      return {
        status: 'HasInvalidAttributes',
        error: { errorCode: errorCode ?? GenericDeliverySearchErrorCodes.UnknownErrorContactSupport },
      }
  }
}

/** Gives the address's status, after reporting what it lacks and setting or clearing the search's error. */
export function validateSelection(
  context: SelectionContext,
  address: Address,
  viewMode = context.viewMode,
): DeliveryAddressStatus {
  const result = context.validationAddress(address, viewMode)
  reportValidationOutcome(context.reporter, result)

  const { status, error } = judge(result, allowsManualInput(context, address, viewMode))
  // Called even when the error is undefined, so that a message about an earlier address does not
  // outlast this validation.
  context.setError(error)
  return status
}
