/*
 * Runs the market's own address form: it picks the fields for the current address, keeps what is
 * typed and reports the result to its parent. The state lives in one Form object, made afresh when
 * the address or market changes. A drop-down choice, either detected from the address or made by
 * the customer, decides which fields are built. From those fields and the typed values an update
 * is computed on each render, and the parent hears of it when its content changes.
 */
import isEqual from 'lodash/isEqual'
import pick from 'lodash/pick'
import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '../analytics/useReportAutoCompleteDelivery'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useFeatures, useTranslation } from '../contexts/AddressFeatureContext'
import type { Address, AddressViewMode } from '../core/address'
import { useDeepChangeEffect } from '../core/useDeepChangeEffect'
import type { AddressFieldsUpdate, AddressFieldValue } from './addressAttributeField'
import { FREE_TEXT_FLAG } from './addressFieldConfig'
import { addressFieldIsVisible, createAddressAttributeFields, type FieldsLayout } from './addressFields'
import { detectOption, getControlDropDown, withoutPlaceholderDropDownItems } from './controlDropDown'
import { toFieldsUpdate, type TypedValues, withEdit } from './fieldsUpdate'
import { marketsAddressFieldsConfig } from './marketsAddressFieldsConfig'
import { useValidation } from './useValidation'

export type AddressFormProps = {
  deliveryAddress: Address | undefined
  onAddressFieldsChange: (update: AddressFieldsUpdate) => void
  viewMode: AddressViewMode
  hideOptionalFields?: boolean
  layout?: FieldsLayout
}

type Subject = { address: Address | undefined; market: string }
/**
 * Taken when the form starts and then left alone, so a later change of view mode or flag waits for
 * the next address or market.
 */
type Shape = { viewMode: AddressViewMode; hideOptional: boolean; isFreeText: boolean; layout?: FieldsLayout }
type Form = Shape & { formKey: number; subject: Subject; choice?: string; typed: TypedValues }

/** The form's state. Only another address or market starts it afresh, so fields never shift under a finger. */
function useForm(subject: Subject, shape: Shape) {
  const [form, setForm] = useState<Form>({ ...shape, subject, formKey: 0, typed: {} })
  // The comparison is by content, so a new but equal address object keeps the typed text. A real
  // change empties typed, drops the choice and raises formKey, for example from 0 to 1.
  if (!isEqual(form.subject, subject)) setForm({ ...shape, subject, formKey: form.formKey + 1, typed: {} })
  return [form, setForm] as const
}

export function useAddressFieldsContainer({
  deliveryAddress,
  onAddressFieldsChange,
  viewMode,
  hideOptionalFields = false,
  layout,
  excludePlaceholderDropDownItems,
}: AddressFormProps & { excludePlaceholderDropDownItems?: boolean }) {
  const { t } = useTranslation('delivery-address')
  const validators = useValidation()
  const { currentCountryCode } = useCustomer()
  const [isFreeText] = useFeatures().featureEnabled(FREE_TEXT_FLAG)
  const { reportSelectedLandedAddress, reportSelectedNonLandedAddress } = useReportAutoCompleteDelivery()
  const [form, setForm] = useForm(
    { address: deliveryAddress, market: currentCountryCode },
    { viewMode, hideOptional: hideOptionalFields, isFreeText, layout },
  )

  const { address, market } = form.subject
  const config = address && marketsAddressFieldsConfig[market]
  const dropDown = config?.fieldsControlDropDown
  const detected = address && detectOption(dropDown, address)
  const placeholderKey = dropDown?.defaultSelectOptionTranslationKey
  // Detection wins over the customer's choice, and the placeholder stands in when there is
  // neither. In MY, an address with nothing detected or chosen gives 'addressType'.
  const selected = detected ?? form.choice ?? placeholderKey

  // Works on the current state, not on the one from this render, so two edits in quick succession
  // are both kept.
  const edit = (value: AddressFieldValue) =>
    setForm((current) => ({ ...current, typed: withEdit(current.typed, value) }))

  const fieldsFor = (option: string | undefined) =>
    config
      ? createAddressAttributeFields(
          address,
          edit,
          form.hideOptional,
          form.isFreeText,
          option,
          market,
          form.viewMode,
          marketsAddressFieldsConfig,
          form.layout,
        ).filter((field) => field.fieldInputHandling !== 'DontShow')
      : []

  // Choosing the selected option again does nothing, which also keeps it from being reported
  // twice.
  function choose(choice: string) {
    if (choice === selected) return
    if (choice === 'landed') reportSelectedLandedAddress()
    if (choice === 'nonLanded') reportSelectedNonLandedAddress()
    // A field that goes away takes its text with it; one that stays keeps it.
    const staying = fieldsFor(choice).map((field) => field.addressAttributeName)
    // Without this pick, text typed for a field that has gone would come back if the customer
    // returned to the earlier option.
    setForm((current) => ({ ...current, choice, typed: pick(current.typed, staying) }))
  }

  const control = dropDown && !detected ? getControlDropDown(dropDown, t, choose, selected) : undefined
  const fields = fieldsFor(selected)
  const addressFields = fields.filter(addressFieldIsVisible)

  // While the placeholder is still selected the form cannot be valid, whatever the fields hold.
  const isAnswerable = config !== undefined && !(control && selected === placeholderKey)
  // With a drop-down on show, the hidden fields are judged and reported too. Without a config the
  // form asks nothing: it is valid if there is an address and invalid if there is none.
  const update = isAnswerable
    ? toFieldsUpdate(control ? fields : addressFields, form.typed, validators)
    : { allValid: address !== undefined && !config, addressFields: [] }
  // formKey is compared as well, so a fresh form reports even when its update equals the last one.
  useDeepChangeEffect([form.formKey, update], () => onAddressFieldsChange(update))

  return {
    /** Changes when the form starts afresh; the fields must then be drawn anew. */
    formKey: form.formKey,
    addressFields,
    fieldsControlDropDown:
      control && excludePlaceholderDropDownItems ? withoutPlaceholderDropDownItems(control) : control,
  }
}
