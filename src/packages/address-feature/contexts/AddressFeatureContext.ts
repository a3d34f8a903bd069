'use no memo' // The compiler cannot tell that a hook taken from a context is the same on every draw.

import { createContext } from 'react'
import type { HostServices } from '../host/hostServices'
import { useProvided } from './useProvided'

/**
 * No default services exist, so a hook below that runs outside the provider throws in
 * `useProvided` rather than working with nothing.
 */
export const AddressFeatureContext = createContext<HostServices | undefined>(undefined)

/**
 * Every hook below reads the services through this one and then calls a service as a hook too, so
 * each must run unconditionally on every render.
 */
const useHost = () => useProvided(AddressFeatureContext)

export const useFeatures = () => useHost().useFeatures()
export const useLogger = () => useHost().useLogger()
export const useLanguage = () => useHost().useLanguage()
export const useCustomerDeliveryAddresses = () => useHost().useCustomerDeliveryAddresses()
export const useGraphCaller = () => useHost().useGraphCaller()
export const useAnalyticsReporter = () => useHost().useAnalyticsReporter()
export const useImageAssets = () => useHost().useImageAssets()
export const useOrderTimes = () => useHost().useOrderTimes()
export const useOrder = () => useHost().useOrder()
export const useAlternativeStores = () => useHost().useAlternativeStores()
export const useAccountLogin = () => useHost().useAccountLogin()
export const useDebug = () => useHost().useDebug()
export const useNavigationConstants = () => useHost().useNavigationConstants()
export const useStoreSelect = () => useHost().useSelectStore()
export const useTranslation: HostServices['useTranslations'] = (namespace, options) =>
  useHost().useTranslations(namespace, options)
/**
 * `countryConfig` lacks the `use` prefix of the other services, but reading the context still
 * makes this a hook.
 */
export const useMarketConfiguration = () => useHost().countryConfig()

/**
 * Yields an object that carries a hook of its own, which `useAllowedToUseLastOrder` calls in the
 * same render.
 */
const useLastOrder = () => useHost().useLastOrder()
export const useAllowedToUseLastOrder = () => useLastOrder().useAllowedToUseLastOrder()

/** @public */
export const useModalSheetBreakpoints = () => useHost().useModalSheetBreakpoints()
