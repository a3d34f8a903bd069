/*
 * Steps for the basket screen, and a shortcut that launches the app with a basket already filled.
 * The shortcut has the sandbox price the order, writes the result into local storage in the form
 * the app restores from, and then loads the page. The other steps work on the running app and use
 * the visible total as the sign that the basket has its price.
 */
import type { Page } from '@playwright/test'
import mapValues from 'lodash/mapValues'
import type { Sandbox } from '../../sandbox/createSandbox'
import { storeQuery, validateBasketMutation } from '../../src/graphql/generated/documents'
import type { BasketLineInput, ServiceMethodEnum } from '../../src/graphql/generated/types'
import { askSandbox } from '../../test/askSandbox'
import { expect } from './fixture'

/** The total of either price area. */
export const basketTotal = (page: Page) => page.getByTestId(/^total\.amount(\.orderTotal)?$/)

/** A line or a voucher of the basket, by the start of its name. */
export const basketEntry = (page: Page, name: string) =>
  page
    .getByTestId('collapsable.children.basket.container')
    .getByRole('group', { name: new RegExp(`^${name}`) })

export async function openBasket(page: Page) {
  await page.getByRole('tab', { name: /^My Order/ }).click()
  await expect(basketTotal(page)).toBeVisible()
}

/**
 * Returns right after the tap, so the caller has to wait for the voucher's outcome.
 */
export async function applyVoucher(page: Page, code: string) {
  await page.getByRole('textbox', { name: 'Enter Voucher Code' }).fill(code)
  await page.getByRole('button', { name: 'Apply', exact: true }).click()
}

/** Waits for the price first: until then, the button only waits for it too. */
export async function pressCheckout(page: Page) {
  await expect(basketTotal(page)).toBeVisible()
  await page.getByRole('button', { name: /^Checkout,/ }).click()
}

/**
 * Only the product code is required of a line; the rest is filled in at launch.
 */
type SavedOrder = {
  lines: (Pick<BasketLineInput, 'productCode'> & Partial<BasketLineInput>)[]
  vouchers?: string[]
  serviceMethod?: ServiceMethodEnum
}

/**
 * The saved address, the basket header and the store query share this number, so that the restored
 * state speaks of one store.
 */
const STORE_NO = 1001
const ORDER_ID = '5d1c1e40-7a3b-11f0-8de9-0242ac120002'

const ADDRESS = {
  customerAddress: {
    streetNo: '12',
    streetName: 'Wattle Street',
    suburb: 'Harbourside',
    state: 'NSW',
    postCode: '2000',
  },
  displayAddress: '12 Wattle Street, Harbourside NSW 2000',
  geo: { latitude: -33.871, longitude: 151.205 },
  storeNo: STORE_NO,
}

const ON_THE_BASKET = { routes: [{ name: 'menuTabNavigator', state: { routes: [{ name: 'myOrder' }] } }] }

/** Launches the app as if it had been closed on the basket of an order for now at Harbourside. */
export async function startWithBasket(page: Page, sandbox: Sandbox, order: SavedOrder) {
  const { lines, vouchers = [], serviceMethod = 'Pickup' } = order
  const header = { storeNo: STORE_NO, serviceMethod }
  // The line's own fields come last and win: { productCode: 'X', quantity: 2 } becomes lineNo 0,
  // quantity 2, while without a quantity it would be 1.
  const body = {
    lines: lines.map((line) => ({ lineNo: 0, quantity: 1, ...line })),
    coupons: vouchers.map((code) => ({ code })),
  }
  const { store } = await askSandbox(sandbox, storeQuery, { storeNo: STORE_NO })
  const { validateBasket } = await askSandbox(sandbox, validateBasketMutation, {
    input: { id: ORDER_ID, header, body },
  })

  // For a pickup the address is undefined, and JSON.stringify then leaves the key out altogether.
  const slices = {
    _persist: { version: 1, rehydrated: true },
    basketReducer: {
      ...validateBasket,
      selectedDeliveryAddress: serviceMethod === 'Delivery' ? ADDRESS : undefined,
    },
    currentOrderDetailsReducer: { orderId: ORDER_ID, basketHeaderData: { ...header, scheduleType: 'NOW' } },
    storeReducer: { currentStore: store },
  }
  // The slices become strings here and the object around them is stringified again when stored, so
  // they are encoded twice; the navigation state is encoded once.
  const saved = {
    'persist:vantarosApplication': mapValues(slices, (slice) => JSON.stringify(slice)),
    NAVIGATION_STATE: ON_THE_BASKET,
  }

  await page.addInitScript((entries) => {
    if (window !== window.top) return
    for (const [key, value] of Object.entries(entries)) {
      // The script runs again on every load, so existing entries are kept; otherwise a reload
      // would throw away what the app has saved since.
      if (localStorage.getItem(key) === null) localStorage.setItem(key, JSON.stringify(value))
    }
  }, saved)
  await page.goto('/')
  await expect(basketTotal(page)).toBeVisible()
}
