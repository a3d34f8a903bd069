/*
 * Runs the opening work of a delivery search through two separate effects. One migrates the saved
 * and then the recent addresses, and may run several times as its data arrives. The other resets
 * the store and the search scenario and reports the landing, once for each mount.
 */
import { useEffect, useEffectEvent } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../../contexts/AddressDispatchContext'
import { useCustomerDeliveryAddresses, useLanguage } from '../../contexts/AddressFeatureContext'
import { useDeliveryAddressMigration } from '../stored-addresses/useDeliveryAddressMigration'

/** When a search opens, the stored addresses are brought up to date and what an earlier search found is forgotten. */
export function useSearchOpening() {
  const { isLoaded, processSavedAddressMigration, processRecentAddressMigration } =
    useDeliveryAddressMigration()
  const { storedAddresses, storedDeliveryAddresses } = useCustomer()
  const { savedDeliveryAddresses } = useCustomerDeliveryAddresses()
  const { language } = useLanguage()
  const { resetCurrentStore, resetAutoCompleteScenario } = useSourceDispatch()
  const { reportLandedDeliveryAutoCompletePage } = useReportAutoCompleteDelivery()

  // The saved addresses go first, and the recent ones wait for them; if the first step rejects,
  // the second does not run. Both steps use the values from when the run began, even if the
  // context changes during the wait.
  const migrate = useEffectEvent(async () => {
    await processSavedAddressMigration(savedDeliveryAddresses, storedDeliveryAddresses)
    await processRecentAddressMigration(storedAddresses, storedDeliveryAddresses, language)
  })
  // Runs on mount and again when either dependency changes. The stored addresses and the language
  // are read at the start of a run, but a change in them does not start one.
  useEffect(() => void migrate(), [isLoaded, savedDeliveryAddresses])

  const open = useEffectEvent(() => {
    resetCurrentStore()
    resetAutoCompleteScenario()
    reportLandedDeliveryAutoCompletePage()
  })
  // A page that is covered and then shown again has not been remounted, so its search is not
  // reset.
  useEffect(() => open(), [])
}
