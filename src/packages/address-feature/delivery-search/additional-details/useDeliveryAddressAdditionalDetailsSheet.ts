/*
 * Works out the summary row for the details of the order's address: whether to show it, its text,
 * and the reminder when something is missing. One hook builds the fields and validates the values
 * that the address already has; the other turns that into props for the row and reports
 * completeness to the caller. Nothing is edited here: a press opens the sheet for that.
 */
import noop from 'lodash/noop'
import { useEffect } from 'react'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useLanguage, useTranslation } from '../../contexts/AddressFeatureContext'
import { useModalSheet } from '../../contexts/ModalSheetContext'
import { getDisplayAddressByAttributes, joinDisplayAddress } from '../../core/displayAddress'
import { SupportTextColor } from '../../core/supportTextColor'
import { addressFieldIsVisible, createAddressAttributeFields } from '../../fields/addressFields'
import { toFieldsUpdate } from '../../fields/fieldsUpdate'
import { marketsAddressFieldsConfig } from '../../fields/marketsAddressFieldsConfig'
import { marketsLegacyAddressFieldsConfig } from '../../fields/marketsLegacyAddressFieldsConfig'
import { useDeliveryAddressAdditionalDetails } from '../../fields/useDeliveryAddressAdditionalDetails'
import { useValidation } from '../../fields/useValidation'

export type AdditionalDetailsSummaryProps = { onAdditionalDetailsChange: (isComplete: boolean) => void }

/** The details that the scene would ask for, with the values that the order's address has for them. */
function useAdditionalDetails() {
  const { isEnabled, selectedDeliveryAddress, addressFieldsVersion } = useDeliveryAddressAdditionalDetails()
  const { currentCountryCode: market } = useCustomer()
  const validators = useValidation()

  // The scene picks its form by the same test of the version. If the two differed, the row could
  // ask for fields that the form does not show.
  const table =
    addressFieldsVersion === 'WCAv1' ? marketsLegacyAddressFieldsConfig : marketsAddressFieldsConfig
  // These fields are only read, hence the `noop`. Invisible ones are filtered out before
  // validation, so that they can neither fail it nor keep the row on screen.
  const fields = createAddressAttributeFields(
    selectedDeliveryAddress,
    noop,
    false,
    false,
    undefined,
    market,
    'List',
    table,
  ).filter(addressFieldIsVisible)
  const { allValid, addressFields } = toFieldsUpdate(fields, {}, validators)
  const attributes = addressFields.map(({ attributeName, value }) => ({ name: attributeName, value }))

  return { shouldHide: !isEnabled || fields.length === 0, allValid, attributes, market }
}

export function useDeliveryAddressAdditionalDetailsSheet({
  onAdditionalDetailsChange,
}: AdditionalDetailsSummaryProps) {
  const { t } = useTranslation('delivery-address')
  const { language } = useLanguage()
  const { open } = useModalSheet()
  const { shouldHide, allValid, attributes, market } = useAdditionalDetails()

  // A hidden row counts as complete, as there is nothing the customer could fill in. Without a
  // dependency list this runs after each draw, so the callback must bear repeated calls with the
  // same value; one that set fresh state each time would keep redrawing.
  useEffect(() => {
    onAdditionalDetailsChange(shouldHide || allValid)
  })

  // Empty optional fields alone do not count as untouched, since `allValid` is then true and no
  // reminder is due. With a building name but no required house number, the row shows the name and
  // asks for the required fields.
  const isUntouched = !allValid && attributes.every(({ value }) => !value)
  const lines = getDisplayAddressByAttributes(attributes, market, language)
  const reminder = isUntouched
    ? t('EnterRestOfAddress', 'Enter rest of address')
    : t('AddressDetailsInvalidData', 'Please fill in all required fields')

  return {
    shouldHide,
    label: t('AddressDetails', 'Address Details'),
    text: isUntouched ? undefined : joinDisplayAddress(lines),
    supportText: allValid ? undefined : reminder,
    supportTextColor: allValid ? undefined : SupportTextColor.Negative,
    onPress: () => open('AdditionalDetails'),
  }
}
