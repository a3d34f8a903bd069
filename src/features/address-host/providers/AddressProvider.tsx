/*
 * Supplies the address package with the app's own services by putting one object of hooks into
 * AddressFeatureContext. The imported adapters do the work; the code here matches them to the
 * member names of HostServices. That object is built once at module level, so a new render of the
 * provider hands the readers of the context the same value as before.
 */
import type { PropsWithChildren } from 'react'
import { useTranslation as useAddressProviderTranslation } from 'react-i18next'
import { useAllowedToUseLastOrder } from '#/features/order-start/last-order/useAllowedToUseLastOrder'
import { AddressFeatureContext } from '#/packages/address-feature/contexts/AddressFeatureContext'
import type { HostServices } from '#/packages/address-feature/host/hostServices'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAddressProviderUseAccountLogin, useAddressProviderUseDebug } from '../adapters/actionAdapters'
import {
  useAddressProviderAlternativeStores,
  useAddressProviderOrder,
  useAddressProviderOrderTimes,
  useAddressProviderSelectStore,
} from '../adapters/loaderAdapters'
import { useAddressProviderLogger, useAnalyticsReporter } from '../adapters/reportingAdapters'
import { useAddressProviderCustomerAddresses } from '../adapters/useAddressProviderCustomerAddresses'
import { useAddressProviderFeatures } from '../adapters/useAddressProviderFeatures'
import { useAddressProviderGraphCaller } from '../adapters/useAddressProviderGraphCaller'
import { useAddressProviderLanguage } from '../adapters/useAddressProviderLanguage'
import { useImageAssets } from '../adapters/useImageAssets'
import { useNavigationConstants } from '../adapters/useNavigationConstants'

/**
 * Built once, outside the hooks that return them, so repeated calls give the same object and a
 * caller can list it among effect dependencies without setting the effect off again.
 */
const LAST_ORDER = { useAllowedToUseLastOrder }
const PHONE = { isMobile: true }

/**
 * Hands over the inner hook uncalled: the caller gets an object and must still call
 * useAllowedToUseLastOrder from it, under the rules of hooks.
 */
const useAddressProviderLastOrder = () => LAST_ORDER
/**
 * Measures nothing: isMobile is true whatever the size of the window.
 */
const useModalSheetBreakpoints = () => PHONE

// Each member is a hook: nothing runs until a component of the package asks for it.
const HOST_SERVICES: HostServices = {
  useFeatures: useAddressProviderFeatures,
  useLogger: useAddressProviderLogger,
  useLanguage: useAddressProviderLanguage,
  countryConfig: useCountryConfig,
  useCustomerDeliveryAddresses: useAddressProviderCustomerAddresses,
  useSelectStore: useAddressProviderSelectStore,
  useTranslations: useAddressProviderTranslation,
  useGraphCaller: useAddressProviderGraphCaller,
  useAnalyticsReporter,
  useImageAssets,
  useModalSheetBreakpoints,
  useOrderTimes: useAddressProviderOrderTimes,
  useOrder: useAddressProviderOrder,
  useLastOrder: useAddressProviderLastOrder,
  useAlternativeStores: useAddressProviderAlternativeStores,
  useAccountLogin: useAddressProviderUseAccountLogin,
  useDebug: useAddressProviderUseDebug,
  useNavigationConstants,
}

/**
 * Must stand above the components that read these services. The hooks run in those components, so
 * whatever context a hook relies on has to be above them too.
 */
export function AddressProvider({ children }: PropsWithChildren) {
  return <AddressFeatureContext value={HOST_SERVICES}>{children}</AddressFeatureContext>
}
