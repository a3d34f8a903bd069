/*
 * Counts certain search errors for as long as the calling component is mounted, and hides the
 * action buttons on the first of them if the feature is on.
 */
import { useState } from 'react'
import { useFeatures } from '#/packages/address-feature/contexts/AddressFeatureContext'
import { AddressAttributeValidationErrorCode } from '#/packages/address-feature/core/addressErrorCodes'
import { DeliveryAddressErrorCodes } from '#/packages/address-feature/delivery-search/deliverySearchErrorCodes'
import type { DeliverySearchError } from '#/packages/address-feature/delivery-search/useDeliverySearchError'

const COUNTED_CODES: string[] = [
  AddressAttributeValidationErrorCode.MissingRequiredAddressAttribute,
  DeliveryAddressErrorCodes.NoAddressFoundForLocation,
]

/** A pin that just missed deserves another try before the ways out of the search are offered. */
export function useHidesActionButtons(currentError: DeliverySearchError | undefined): boolean {
  const [waitsForSecondFailure] = useFeatures().featureEnabled(
    'DeliveryAddressSearch-ShowActionButtonsOnSecondFail',
  )
  const [failures, setFailures] = useState<{ count: number; last?: DeliverySearchError }>({ count: 0 })

  const isCounted = currentError !== undefined && COUNTED_CODES.includes(currentError.errorCode)
  // Setting state while drawing makes React draw again at once, and storing the error ends the
  // loop. Errors are compared by identity, so the same code in a new object counts again. The
  // first counted error gives 1 and hides the buttons, the second gives 2 and shows them; other
  // errors and a cleared one add 0.
  if (failures.last !== currentError)
    setFailures({ count: failures.count + Number(isCounted), last: currentError })

  return waitsForSecondFailure && isCounted && failures.count < 2
}
