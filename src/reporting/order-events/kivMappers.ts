/*
 * Builds the getters through which the event builders read app state. The state is captured when
 * the mappers are created, so they keep answering from that snapshot, and a later state needs new
 * mappers. Language, country, device and clock offset come from outside the state and are read
 * when a getter is called.
 */
import compact from 'lodash/compact'
import { SystemZone } from 'luxon'
import { deviceInfo } from '#/platform/device-info'
import { system } from '#/platform/system'
import { getCurrentLanguage } from '#/services/language/translator'
import { getCountryCode } from '#/services/market/currentMarket'
import type { RootState } from '#/state/rootReducer'
import type { KivMappers } from './kivRecords'

/**
 * Serves both as the source of the KivState type and as the list of slices that
 * useKivEventsHandler picks. A mapper that reads a further slice needs it named here, or the type
 * will not offer it.
 */
export const KIV_SLICES = [
  'basketReducer',
  'currentOrderDetailsReducer',
  'customerReducer',
  'menuReducer',
  'storeReducer',
] as const

export type KivState = Pick<RootState, (typeof KIV_SLICES)[number]>

function createKivStoreMapper({
  storeReducer: { currentStore },
  menuReducer,
}: KivState): KivMappers['getStore'] {
  // Without a current store the number and time zone are left out altogether. Before the menu
  // items are there, `menu` is an empty list, which generateBasketEvent takes as the sign to wait.
  return () => ({
    ...(currentStore && { storeNumber: String(currentStore.storeNo), timeZone: currentStore.timeZone }),
    menu: compact(Object.values(menuReducer.menuItems ?? {})),
  })
}

function createKivCustomerMapper({ customerReducer }: KivState): KivMappers['getCustomer'] {
  return () => ({ localOrderHistory: customerReducer.advanceOrderLocalHistory ?? [] })
}

function createKivCurrentOrderMapper(state: KivState): KivMappers['getCurrentOrder'] {
  const { advanceOrderId, paymentMethod, basketHeaderData } = state.currentOrderDetailsReducer
  const { selectedDeliveryAddress, basket } = state.basketReducer
  // `isBasketEmpty` decides between the Browsing and Ordering steps. With no address selected,
  // both address texts are undefined and the flag is false.
  return () => ({
    advanceOrderId,
    deliveryInstructions: selectedDeliveryAddress?.deliveryInstructions,
    displayAddress: selectedDeliveryAddress?.displayAddress,
    paymentMethod: paymentMethod?.paymentMethod,
    hasSelectedDeliveryAddress: Boolean(selectedDeliveryAddress),
    isBasketEmpty: basket.lines.length === 0,
    basketHeaderData,
  })
}

function createKivLocaleMapper(): KivMappers['getLocale'] {
  return () => ({ language: getCurrentLanguage(), countryCode: getCountryCode() })
}

function createKivSessionMapper(state: KivState): KivMappers['getSession'] {
  // Luxon gives the offset in minutes, so a device at UTC+10 yields 600. It is taken for the
  // present moment, so daylight saving is included.
  return () => ({
    device: deviceInfo.model,
    isSavedOrder: false,
    loggedIn: Boolean(state.customerReducer.customerId),
    os: system.os,
    startTime: state.currentOrderDetailsReducer.advanceOrderStartedAt,
    // Not the default zone, which follows the store.
    timeZoneOffSet: SystemZone.instance.offset(Date.now()),
  })
}

export function createKivMappers(state: KivState): KivMappers {
  return {
    getLocale: createKivLocaleMapper(),
    getCurrentOrder: createKivCurrentOrderMapper(state),
    getCustomer: createKivCustomerMapper(state),
    getStore: createKivStoreMapper(state),
    getSession: createKivSessionMapper(state),
  }
}
