import { createAction } from '@reduxjs/toolkit'
import type { MenuPageHeadersQuery, OffersQuery, PortionMenuItemQuery } from '#/graphql/generated/types'
import type { Menu } from '#/ordering/menu/menuRecords'
import type { BasketHeaderData } from '#/ordering/order/orderHeader'
import type { Failure } from '../types'
import { createAsyncActions } from './createAsyncActions'

export type FetchedMenu = {
  menuResponse: { menuTransitional: Menu }
  menuHeaderResponse?: MenuPageHeadersQuery
  offers: OffersQuery['offers']
  portionMenuItemResponse?: PortionMenuItemQuery
  /** The order header and the language that the requests were sent for. */
  metaData: BasketHeaderData & { language: string }
}

export const menuActions = {
  fetchMenu: createAsyncActions<void, FetchedMenu, Failure>('MENU:fetchMenu'),
  cancelFetchMenu: createAction('MENU:fetchMenu:CANCEL'),
}
