import isEqual from 'lodash/isEqual'
import { isLeftBehind } from '#/ordering/addresses/accountCopies'
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'
import { useOneTrust } from '#/reporting/consent/ConsentContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { getCurrentLanguage } from '#/services/language/translator'
import { getCountryCode } from '#/services/market/currentMarket'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'

/** The last pickup store and the last delivery address are kept side by side. */
function toLastOrder(state: RootState): LastOrderDetails {
  const { serviceMethod, storeNo } = selectBasketHeaderData(state) ?? {}
  const previous = { ...state.lastOrderDetailsReducer, lastServiceMethod: serviceMethod }
  if (serviceMethod === 'Pickup') return { ...previous, storeNo }

  const selected = selectSelectedDeliveryAddress(state)
  if (!selected) return { ...previous, deliveryAddress: undefined }
  // A running order outlasts the session. What the account tells the driver does not reach the orders after it.
  const address = isLeftBehind(selected, state.customerReducer.customerId)
    ? { ...selected, deliveryInstructions: undefined }
    : selected
  return {
    ...previous,
    deliveryAddress: mapStoredCustomerAddressToAddress(address, getCountryCode(), getCurrentLanguage()),
  }
}

/** Gives the function that remembers a started order for the shortcuts of the next visit. */
export function useSaveLastOrder() {
  const store = useAppStore()
  const startsOnMenu = useFeatureBool('StartUserJourneyOnMenu')
  const hasQuickStart = useFeatureBool('HomepageQuickStart')
  const isWanted = useOneTrust().consents.Functional && (startsOnMenu || hasQuickStart)

  return () => {
    if (!isWanted) return
    const state = store.getState()
    const lastOrder = toLastOrder(state)
    if (!isEqual(lastOrder, state.lastOrderDetailsReducer)) {
      store.dispatch(rootActions.saveNewLastOrder(lastOrder))
    }
  }
}
