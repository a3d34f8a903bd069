/*
 * Chooses which card, if any, to lay over the search. The order of the checks decides: an error
 * comes first, then the form for missing parts, then the plain confirm card, which the map alone
 * gets. Confirming and clearing are passed up to the parent; the one thing kept here is whether
 * the card was closed. With neither an error nor an address, nothing is drawn.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { GenericCard } from '#/components/cards/GenericCard'
import type { AdditionalFieldsRecord } from '#/features/delivery-address/additional-fields/additionalFieldsRecord'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { AddressViewMode } from '#/packages/address-feature/core/address'
import { useFeatureBool } from '#/services/flags/useFeature'
import { AddressSearchErrors } from '../../errors/AddressSearchErrors'
import { layout } from '../../layout'
import { useAdjustOnChange } from '../../useAdjustOnChange'
import { invalidFieldsWith, type AddressValidationResult } from './addressRequirements'
import { ConfirmAddress } from './ConfirmAddress'

type Props = {
  testID: string
  address?: DeliveryAddressRequest
  errorCode?: string
  isLoading: boolean
  searchMode: AddressViewMode
  addressValidationResult: AddressValidationResult
  onAddressConfirm: () => void
  onAddressClear: () => void
  onAddressCorrection: (change: AdditionalFieldsRecord) => void
}

/** Lies over the search: the error, the form for what the address lacks, or the address under the pin. */
export function ConfirmAddressContainer(props: Props) {
  const { testID, address, errorCode, isLoading, onAddressConfirm, onAddressClear } = props
  const allowsManualEntry = useFeatureBool('AutoCompleteDeliveryAddressUserManualAddressEntry')
  const [isVisible, setIsVisible] = useState(true)
  // A closed card comes back as soon as the error or the address changes, so closing one error
  // does not silence the next.
  useAdjustOnChange([errorCode, address], () => setIsVisible(true))
  // The early return has to stay below the hooks, because React needs them to run in the same
  // order on each render.
  if (!isVisible) return null

  const isList = props.searchMode === 'List'
  const place = [layout.pinnedCard, isList ? layout.atTop : layout.atBottom]

  // Hides the card at once and has the parent clear the address the error was about.
  function closeError() {
    setIsVisible(false)
    onAddressClear()
  }

  // While a lookup runs the error is skipped, so a retry shows the address card with its loading
  // button, if there is one, instead of the old message. Retrying is simply confirming again.
  if (errorCode && !isLoading)
    return (
      <GenericCard style={[place, isList && styles.underSearchField]}>
        <AddressSearchErrors
          testID={`${testID}.errors`}
          errorCode={errorCode}
          serviceMethod="Delivery"
          onRetry={onAddressConfirm}
          onClose={closeError}
        />
      </GenericCard>
    )
  if (!address) return null

  const card = { address, loading: isLoading, onConfirm: onAddressConfirm, onTriggerClick: onAddressClear }
  // Just the fields marked for manual entry are asked for. Without the flag or without such
  // fields, the form is skipped.
  const manualFields = invalidFieldsWith('manual', props.addressValidationResult)

  if (allowsManualEntry && manualFields.length > 0)
    return (
      <GenericCard style={place}>
        <ConfirmAddress
          {...card}
          testID={`${testID}.confirm-address-missing-address-attributes`}
          invalidFields={manualFields}
          userCorrection
          onChange={props.onAddressCorrection}
        />
      </GenericCard>
    )
  // In the list there is no pin to confirm, so a complete address needs no card there.
  if (isList) return null

  return (
    <GenericCard style={place}>
      <ConfirmAddress {...card} testID={`${testID}.confirm-address-map`} />
    </GenericCard>
  )
}

/**
 * Applied after the shared placement styles, so this `top` wins and keeps the error clear of the
 * search field in the list.
 */
const styles = StyleSheet.create({ underSearchField: { top: 126 } })
