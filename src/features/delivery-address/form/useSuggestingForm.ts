import { useState } from 'react'
import type { AddressFieldCode, AddressInputConfig, LayoutProps, ManualDeliveryAddress } from './addressForm'

type Texts = Partial<Record<AddressFieldCode, string>>

/**
 * For a form with fields that must be picked from suggestions. What is typed into those is only shown:
 * the address takes nothing but a chosen suggestion.
 */
export function useSuggestingForm(
  { address, onChangeAddress, onSubmitEditing }: LayoutProps,
  isValidAddress: (address: ManualDeliveryAddress) => boolean,
) {
  const [focusedCode, setFocusedCode] = useState<AddressFieldCode>()
  const [shownTexts, setShownTexts] = useState<Texts>({})

  function change(texts: Texts, fields: ManualDeliveryAddress) {
    const changed = { ...address, ...fields }
    setShownTexts((held) => ({ ...held, ...texts }))
    onChangeAddress(changed, isValidAddress(changed))
  }

  const suggestingField = (config: AddressInputConfig) => ({
    config,
    value: shownTexts[config.code] ?? '',
    validationFunction: config.validate,
    autoSuggestData: {
      name: address.streetName ?? undefined,
      postCode: address.postCode ?? undefined,
      suburb: address.suburb ?? undefined,
    },
    isFocused: focusedCode === config.code,
    onFocus: () => setFocusedCode(config.code),
    onSubmitEditing,
  })

  const plainFields = { address, onChangeAddress, onSubmitEditing, isValidAddress, onFocus: setFocusedCode }

  return { change, suggestingField, plainFields }
}
