import { useState } from 'react'
import type { AddressFieldCode, AddressInputConfig, LayoutProps, ManualDeliveryAddress } from './addressForm'

type Texts = Partial<Record<AddressFieldCode, string>>

/**
 * For a form with fields that are filled from suggestions. What is typed into those is only shown: the address takes
 * nothing but a suggestion, and the field is red without one.
 */
export function useSuggestingForm(
  { typed, address, onChangeAddress, onSubmitEditing }: LayoutProps,
  isValidAddress: (address: ManualDeliveryAddress) => boolean,
) {
  const [focusedCode, setFocusedCode] = useState<AddressFieldCode>()
  const [shownTexts, setShownTexts] = useState<Texts>({})

  const show = (texts: Texts) => setShownTexts((held) => ({ ...held, ...texts }))

  function change(texts: Texts, fields: ManualDeliveryAddress) {
    show(texts)
    onChangeAddress(fields, isValidAddress)
  }

  const suggestingField = (config: AddressInputConfig) => ({
    config,
    value: shownTexts[config.code] ?? '',
    onShowText: (text: string) => show({ [config.code]: text }),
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
