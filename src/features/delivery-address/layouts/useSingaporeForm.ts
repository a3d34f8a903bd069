/*
 * Keeps the state of a form that goes from a postcode to a found building and on to its type. A
 * valid postcode starts the search while it is typed. Going back a step clears what follows: a new
 * postcode drops the result and the type, a new type drops all but the street fields and the
 * postcode.
 */
import pick from 'lodash/pick'
import { useState } from 'react'
import type { DeliverySearchResult } from '#/ordering/addresses/addressRecords'
import type { LayoutProps, ManualDeliveryAddress } from '../form/addressForm'
import { isBuildingType } from '../form/buildingType'
import { isValidSGAddress, isValidSGPostcode, type SgAddressType } from '../form/inputsConfigs'
import { tidyField } from '../form/tidyAddress'
import { useCustomerAddressSearch } from '../useCustomerAddressSearch'

/** A postcode finds the building; the customer picks it and says what kind of home it is. */
export function useSingaporeForm({ typed, address, onChangeAddress, onReset }: LayoutProps) {
  const { getAddress, data, loading, errors } = useCustomerAddressSearch()
  const [hasTyped, setHasTyped] = useState(false)
  const [chosenResult, setChosenResult] = useState<DeliverySearchResult>()
  const [addressType, setAddressType] = useState<SgAddressType>('placeholder')

  const isValidAddress = (candidate: ManualDeliveryAddress) => isValidSGAddress(candidate, addressType)
  const isPostcodeValid = isValidSGPostcode(address.postCode)
  // An answer counts only while the postcode is valid and the search has ended without errors.
  // Otherwise results of an earlier search would be listed under a half-typed postcode.
  const hasAnswer = isPostcodeValid && !loading && !errors
  const results = hasAnswer ? (data?.deliverySearch ?? []) : []
  const isTypeChosen = chosenResult !== undefined && addressType !== 'placeholder'

  function errorKey() {
    if (hasTyped && !isPostcodeValid) return 'NoDeliveryPostcodeFound'
    return errors && 'ErrorGettingAddress'
  }

  function changePostcode(postCode: string) {
    // Empty text in an empty field must not count as typing, or the postcode error would appear at
    // once.
    if (!postCode && !typed.postCode) return
    setHasTyped(true)
    setChosenResult(undefined)
    setAddressType('placeholder')
    onReset({ postCode }, false)
    // Tidied here because the address prop still holds the earlier postcode during this call.
    const tidied = tidyField('postCode', postCode)
    if (isValidSGPostcode(tidied)) getAddress({ postCode: tidied })
  }

  function searchAgain() {
    if (address.postCode) getAddress({ postCode: address.postCode })
  }

  function chooseResult(result: DeliverySearchResult) {
    // A result without a raw address leaves all three parts undefined.
    const { streetNo, street, suburb } = result.rawAddress ?? {}
    const found = { streetNo, streetName: street, suburb }
    onChangeAddress(found, isValidAddress)
    setChosenResult(result)
  }

  function chooseType(value: string) {
    // A value that is no building type leaves the current type as it is.
    const type = isBuildingType(value) ? value : addressType
    const street = pick(typed, 'streetNo', 'streetName', 'suburb', 'postCode')
    setAddressType(type)
    // The new type is passed directly, since isValidAddress still uses the old one until the next
    // render.
    onReset(street, isValidSGAddress(street, type))
  }

  return {
    loading,
    errorKey: errorKey(),
    results,
    foundNothing: hasAnswer && results.length === 0,
    chosenResult,
    addressType,
    isTypeChosen,
    canContinue: isTypeChosen && isValidAddress(address),
    isValidAddress,
    changePostcode,
    searchAgain,
    chooseResult,
    chooseType,
  }
}
