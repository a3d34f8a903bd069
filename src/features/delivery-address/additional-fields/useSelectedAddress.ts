/*
 * Holds what the customer adds to a found address and turns both into the customer address of the
 * order. The fields first report a seed through onInit, then their changes through onChange, and
 * isAddressValid follows from the record that results. onSelectAddress stores the address and
 * moves on to the time of the order.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress } from '#/ordering/addresses/additionalFields'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useChooseDelivery } from '../useChooseDelivery'
import { isValidRecord, type AdditionalFieldsRecord } from './additionalFieldsRecord'
import { useSearchAddress } from './useSearchAddress'

/** The state of the confirm step: the found address, what the customer adds to it, and the way on. */
export function useSelectedAddress() {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { COUNTRY } = useCountryConfig()
  const { reportDeliveryAddressSelected } = useReportCheckout()
  const chooseDelivery = useChooseDelivery()
  const address = useSearchAddress()
  const [fields, setFields] = useState<AdditionalFieldsRecord>()

  // Does nothing until both an address and a country are known. It does not look at validity, so
  // the caller has to heed isAddressValid.
  function onSelectAddress() {
    if (!address || !COUNTRY) return
    const stored = mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress(t, address, fields, COUNTRY)
    chooseDelivery()
    // The two flags come after the spread, so they win over whatever the mapping put there.
    dispatch(rootActions.addCustomerAddress({ ...stored, saved: false, hidden: false }))
    reportDeliveryAddressSelected()
    // Replaces the confirm step, so going back does not return to it.
    navigation.dispatch(StackActions.replace('timedOrder'))
  }

  return {
    address,
    isAddressValid: fields !== undefined && isValidRecord(fields),
    onInit: (seed: AdditionalFieldsRecord) => setFields(seed),
    // Merges into the latest state, so that two fields changing before the next render both keep
    // their entries.
    onChange: (entries: AdditionalFieldsRecord) => setFields((held) => ({ ...held, ...entries })),
    onSelectAddress,
  }
}
