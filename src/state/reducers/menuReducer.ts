import type { Action } from '@reduxjs/toolkit'
import type { MenuPageHeadersQuery } from '#/graphql/generated/types'
import { flattenMenu } from '#/ordering/menu/flattenMenu'
import type { Menu, MenuItemsByCode } from '#/ordering/menu/menuRecords'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import type { FetchedMenu } from '../actions/menuActions'
import { rootActions } from '../rootActions'
import type { Failure } from '../types'
import { addNewSectionIntoTheMenu } from './addNewSectionIntoTheMenu'

export type MenuState = {
  isFetching?: boolean
  menu?: Menu
  menuItems?: MenuItemsByCode
  menuHeader?: MenuPageHeadersQuery['menuTransitional']
  offers?: OfferRecord[]
  /** What the menu was fetched for. */
  menuMetaData?: FetchedMenu['metaData']
  loadedAt?: string
  loadedAtTimeStamp?: number
  lastRequestTimeStamp?: number
  error?: Failure
}

function toLoadedState(fetched: FetchedMenu): MenuState {
  const now = new Date()
  const menu = addNewSectionIntoTheMenu(
    fetched.menuResponse.menuTransitional,
    fetched.portionMenuItemResponse?.portionMenuItem,
  )

  return {
    isFetching: false,
    menu,
    menuItems: flattenMenu(menu.pages) ?? undefined,
    menuHeader: fetched.menuHeaderResponse?.menuTransitional,
    offers: fetched.offers,
    menuMetaData: fetched.metaData,
    loadedAt: now.toISOString(),
    loadedAtTimeStamp: now.getTime(),
  }
}

// Not `createReducer`: that would walk and freeze the whole menu, which is slow on a phone.
export function menuReducer(state: MenuState = { isFetching: false }, action: Action): MenuState {
  const { fetchMenu, applicationStarted, cancelFetchMenu, selectServiceMethod, selectStore } = rootActions
  const fetchedFor = state.menuMetaData

  if (fetchMenu.request.match(action) || applicationStarted.match(action)) {
    return { ...state, error: undefined, lastRequestTimeStamp: Date.now(), isFetching: true }
  }
  if (fetchMenu.success.match(action)) return { ...state, ...toLoadedState(action.payload) }
  if (fetchMenu.failure.match(action)) {
    return { ...state, error: action.payload, loadedAt: new Date().toISOString(), isFetching: false }
  }
  if (cancelFetchMenu.match(action)) return { ...state, isFetching: false }
  if (selectServiceMethod.match(action)) {
    return fetchedFor && fetchedFor.serviceMethod !== action.payload.serviceMethod ? {} : state
  }
  // An address names its store at once; that store's record may never come.
  if (rootActions.addCustomerAddress.match(action)) {
    const { storeNo } = action.address
    return fetchedFor && storeNo && fetchedFor.storeNo !== storeNo ? {} : state
  }
  if (selectStore.match(action)) {
    return fetchedFor && action.store && fetchedFor.storeNo !== action.store.storeNo ? {} : state
  }
  return state
}
