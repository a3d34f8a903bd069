import type { TypedDocumentNode } from '@graphql-typed-document-node/core'
import type { TFunction } from 'i18next'
import type { ImageURISource } from 'react-native'
import type { OrderQuery } from '#/graphql/generated/types'
import type { Address } from '../core/address'
import type { AlternativeStore, OrderingTimeSlots, OrderTime, ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import type { AddressFlagKey } from './addressFlagKey'

/** Answers by position: `const [a, b] = read('A', 'B')`. */
export type SwitchReader<Key> = <Keys extends Key[]>(...keys: Keys) => { [Index in keyof Keys]: boolean }

export type Features = {
  featureEnabled: SwitchReader<AddressFlagKey>
  devToggleEnabled: SwitchReader<'lovable-home'>
  /** The flag as the host app itself sees it. */
  nativeFeatureEnabled: SwitchReader<AddressFlagKey>
}

export type Logger = { logEvent: (event: { name: string; data: Record<string, unknown> }) => void }

export type Languages = {
  /** A bare language code, such as "fr", which addresses are searched and written in. */
  language: string
  /** The culture that dates and times are written in, such as "fr-BE". */
  locale: string
  languages: { label: string; value: string }[]
  setLanguage: (language: string) => void
}

export type Translations = { t: TFunction; i18n: { language: string }; ready: boolean }

export type MarketConfiguration = Partial<Record<string, string | number | boolean>>

export type CustomerDeliveryAddresses = {
  recentDeliveryAddresses: Address[]
  savedDeliveryAddresses: Address[]
}

export type StoreLoader = {
  /** Gives no store when the load fails, or when a later one has taken over. */
  getStore: (
    storeNo: number,
    orderTime?: OrderTime,
    locationId?: string,
    language?: string,
  ) => Promise<StoreRecord | undefined>
  /** The latest store that loaded, which need not be the latest one asked for. */
  store: StoreRecord | undefined
  error: unknown
  isLoading: boolean
}

export type GraphResult<Data> =
  { data: Data; error?: undefined } | { data?: undefined; error: { reason: string } }

export type GraphCaller = {
  /** Always asks the backend, never a cache. A failure is a result, not a rejection. */
  query: <Data, Variables extends Record<string, unknown>>(
    document: TypedDocumentNode<Data, Variables>,
    options: { variables: NoInfer<Variables> },
  ) => Promise<GraphResult<Data>>
}

export type AnalyticsReporter = {
  sendInteractionEvent: (value: string, label: string) => void
  reportStartJourneyOnMenuUnsuccessful: (reason: string) => void
  reportStartJourneyOnMenuSuccessful: (serviceMethod: ServiceMethod) => void
  reportStartJourneyOnMenuOrderDetailsChanged: () => void
  reportReturningCustomerOrder: (action: string) => void
}

export type ImageAssets = { getImageAsset: (name: string) => ImageURISource | number | undefined }

export type OrderTimesLoader = {
  /** Gives no times when the load fails. */
  fetchOrderingTimeSlots: (
    storeNo: number,
    serviceMethod: ServiceMethod,
  ) => Promise<OrderingTimeSlots | undefined>
  openingHours: OrderingTimeSlots | undefined
  isLoading: boolean
  error: unknown
}

export type OrderLoader = {
  fetchOrder: (orderId: string) => void
  order: NonNullable<OrderQuery['order']> | undefined
  errors: unknown
}

export type LastOrderAllowance = {
  isLoading: boolean
  isAllowedToUseLastOrder: boolean
  unsuccessfulReason?: string
  /** The service method that the link which opened the app names. */
  pathServiceMethod?: ServiceMethod
}

export type AlternativeStoresLoader = {
  fetchStores: (orderTime?: string) => void
  stores: AlternativeStore[]
  errors: unknown
  isLoading: boolean
}

/** An action of the host, which says whether the sheet should close after it. */
export type HostAction = () => { shouldCloseModal: boolean }

export type AccountLogin = {
  isLoggedIn: boolean
  name?: string
  onLoginClickAction: HostAction
  onCreateAccountClickAction: HostAction
  onAccountClickAction: HostAction
  onAccountLoginOutAction?: HostAction
  onMyRewardsClickAction?: HostAction
}

export type DebugAccess = { showDebugButton: boolean; onDebugButtonClick: HostAction }

/** The host's route names. Every value counts as a known route, so the record holds nothing else. */
export type NavigationConstants = Record<
  | 'store_search_obsolete'
  | 'pickup_address_auto_complete_obsolete'
  | 'pickup_base_path'
  | 'pickup_manual_search'
  | 'pickup_autocomplete'
  | 'pickup_autocomplete_overlay'
  | 'pickup_fallback'
  | 'delivery_address_obsolete'
  | 'delivery_address_list_obsolete'
  | 'delivery_address_auto_complete_obsolete'
  | 'delivery_base_path'
  | 'delivery_manual'
  | 'delivery_manual_address_list'
  | 'delivery_autocomplete'
  | 'delivery_autocomplete_overlay'
  | 'delivery_fallback',
  string
>

/** Every member is a hook of the host, so the record must stay the same for as long as it is mounted. */
export type HostServices = {
  useFeatures: () => Features
  useLogger: () => Logger
  useLanguage: () => Languages
  countryConfig: () => MarketConfiguration | undefined
  useCustomerDeliveryAddresses: () => CustomerDeliveryAddresses
  useSelectStore: () => StoreLoader
  /** Suspends until the namespace has loaded, unless told not to. */
  useTranslations: (namespace: string | string[], options?: { useSuspense?: boolean }) => Translations
  useGraphCaller: () => GraphCaller
  useAnalyticsReporter: () => AnalyticsReporter
  useImageAssets: () => ImageAssets
  useModalSheetBreakpoints: () => { isMobile: boolean }
  useOrderTimes: () => OrderTimesLoader
  useOrder: () => OrderLoader
  useLastOrder: () => { useAllowedToUseLastOrder: () => LastOrderAllowance }
  useAlternativeStores: () => AlternativeStoresLoader
  useAccountLogin: () => AccountLogin
  useDebug: () => DebugAccess
  useNavigationConstants: () => NavigationConstants
}
