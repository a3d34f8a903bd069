import { useState } from 'react'
import type { AddressFieldCode, AddressInputConfig, LayoutProps, ManualDeliveryAddress } from './addressForm'

/**
 * For a form with fields that are filled from suggestions. What is typed into those is only shown: the address takes
 * nothing but a suggestion, and the field is red without one.
 */
export function useSuggestingForm(
  { typed, address, onChangeAddress, onSubmitEditing }: LayoutProps,
  isValidAddress: (address: ManualDeliveryAddress) => boolean,
) {
  const [focusedCode, setFocusedCode] = useState<AddressFieldCode>()

  const change = (texts: ManualDeliveryAddress, picked: ManualDeliveryAddress) =>
    onChangeAddress(texts, isValidAddress, picked)

  const suggestingField = (config: AddressInputConfig) => ({
    config,
    value: typed[config.code] ?? '',
    onShowText: (text: string) => change({ [config.code]: text }, {}),
    validationFunction: () => Boolean(address[config.code]),
    autoSuggestData: {
      name: address.streetName ?? undefined,
      postCode: address.postCode ?? undefined,
      suburb: address.suburb ?? undefined,
    },
    isFocused: focusedCode === config.code,
    onFocus: () => setFocusedCode(config.code),
    onSubmitEditing,
  })

  const plainFields = { typed, onChangeAddress, onSubmitEditing, isValidAddress, onFocus: setFocusedCode }

  return { change, suggestingField, plainFields }
}
