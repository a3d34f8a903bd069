/*
 * Keeps the state behind a form card: the latest field update, whether the confirm button can be
 * pressed and whether a confirmation is under way. A field change clears the current error and
 * stores the update. Confirming reworks the stored fields for the market, merges them into the
 * attributes of the address and reports the result as ConfirmingPreAddressDetails. The answer
 * comes back through the props, where a current error ends the loading state.
 */
import { useState } from 'react'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useLanguage, useTranslation } from '../../contexts/AddressFeatureContext'
import { DeliverySearchTranslationKeys as Keys } from '../../core/deliverySearchTranslationKeys'
import type { AddressFieldsUpdate, AddressFieldValue } from '../../fields/addressAttributeField'
import { updateDeliveryAddressAttributes } from '../../fields/addressEdits'
import { getPreConfirmFieldTransformRules } from '../../fields/preConfirmFields'
import type { DeliverySearch } from '../deliverySearchTypes'
import { withAttributes } from '../selection/providerAttributes'
import { splitChomeiValue } from './splitChomeiValue'

export type PreConfirmProps = Pick<
  DeliverySearch,
  'deliveryAddress' | 'deliveryAddressChange' | 'currentError' | 'setCurrentError'
>

/**
 * Fields without a matching rule pass through unchanged, as do all of them when the market has no
 * rules. flatMap lets a Chomei field be replaced by several fields while the order stays the same.
 */
function transformFields(fields: readonly AddressFieldValue[], market: string): AddressFieldValue[] {
  const rules = getPreConfirmFieldTransformRules(market)
  return fields.flatMap((field) => {
    const rule = rules?.find(({ attributeName }) => attributeName === field.attributeName)
    return rule?.transformRule === 'Chomei' ? splitChomeiValue(field) : field
  })
}

/** The card that asks for the first details of an address of which only the postcode or street is known. */
export function usePreConfirmAddressComponent({
  deliveryAddress,
  deliveryAddressChange,
  currentError,
  setCurrentError,
}: PreConfirmProps) {
  const { t } = useTranslation('delivery-address')
  const { currentCountryCode } = useCustomer()
  const { language } = useLanguage()
  const [update, setUpdate] = useState<AddressFieldsUpdate>()
  const [confirmButtonEnabled, setConfirmButtonEnabled] = useState(false)
  const [isLoading, setIsLoading] = useState(false)
  // Setting state while rendering makes React render again at once, and the isLoading check keeps
  // that from looping. The button stays disabled after an error until the fields report another
  // valid update.
  if (currentError && isLoading) setIsLoading(false)

  function onAddressFieldsChange(next: AddressFieldsUpdate) {
    if (!deliveryAddress) return
    setCurrentError(undefined)
    setConfirmButtonEnabled(next.allValid)
    setUpdate(next)
  }

  function onConfirmDeliveryAddress() {
    // There is nothing to confirm until the fields have reported at least once.
    if (!update || !deliveryAddress) return
    setIsLoading(true)
    // Disabled at once, so that a second press does not send the same details again.
    setConfirmButtonEnabled(false)

    const fields = transformFields(update.addressFields, currentCountryCode)
    const attributes = updateDeliveryAddressAttributes(deliveryAddress.attributes, fields)
    deliveryAddressChange(
      'ConfirmingPreAddressDetails',
      withAttributes({ ...deliveryAddress, locale: language }, attributes),
    )
  }

  return {
    deliveryAddress,
    preConfirmAddressTitle: t(Keys.PreConfirmAddressTitle, 'Enter your Address'),
    preConfirmAddressButtonLabel: t(Keys.PreConfirmAddressButtonLabel, 'Continue'),
    preConfirmInfoPlaceholderLabel: t(
      Keys.PreConfirmInfoPlaceholder,
      'Please enter your address above. The rest of address (e.g. House Number & Building Name) will be added at checkout.',
    ),
    confirmButtonEnabled,
    onConfirmDeliveryAddress,
    onAddressFieldsChange,
    isLoading,
    shouldHideElementsDueToError: !!currentError,
  }
}
