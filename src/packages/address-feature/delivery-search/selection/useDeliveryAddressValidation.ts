/*
 * Supplies the check that turns an address into a validation result, by handing the market's
 * attribute rules and field configuration for a view to getAddressValidationResult. The market
 * comes from the customer context, and one feature flag affects the field configuration.
 */
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useFeatures } from '../../contexts/AddressFeatureContext'
import type { Address, AddressViewMode } from '../../core/address'
import { getAddressConfigBasedOnViewMode } from '../../fields/addressFields'
import { addressRequirementMappingsByCountry } from '../../fields/addressRequirementMappingsByCountry'
import { getAddressAttributeValidationRules } from '../../fields/addressRequirements'
import { DeliverySearchErrorEventCodes } from '../deliverySearchErrorCodes'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'
import { type AddressValidationResult, getAddressValidationResult } from './addressValidationResult'

/** Checks addresses against the rules of the customer's market, whichever market they name themselves. */
export function useDeliveryAddressValidation() {
  const { currentCountryCode: market } = useCustomer()
  const { logErrorEvent } = useDeliverySearchEventLogger()
  const { featureEnabled } = useFeatures()
  // featureEnabled answers with a list, one value for each key asked, so the single answer is
  // destructured.
  const [allowsFreeText] = featureEnabled('DeliveryAddressSearch-FallbackToFreeText')

  function validationAddress(address: Address, viewMode: AddressViewMode): AddressValidationResult {
    // A market without a mapping is logged, and validation still goes on with whatever rules are
    // returned for it.
    if (!addressRequirementMappingsByCountry[market]) {
      logErrorEvent(
        DeliverySearchErrorEventCodes.NoMarketAddressValidationConfiguration,
        `Error NO Market address validation configuration found for market: ${market}`,
      )
    }
    return getAddressValidationResult(
      address,
      getAddressAttributeValidationRules(market, viewMode),
      getAddressConfigBasedOnViewMode(market, viewMode, allowsFreeText, true),
    )
  }

  return { validationAddress }
}
