import type { Page } from '@playwright/test'
import mapValues from 'lodash/mapValues'
import { customerOf } from '../../sandbox/chain/customerTokens'
import type { Sandbox } from '../../sandbox/createSandbox'
import type { ReceivedRequest } from '../../sandbox/state'
import type { RootState } from '../../src/state/rootReducer'
import { storedToken } from '../support/accountSteps'
import { emptinessOf } from '../support/emptinessOf'
import { reachableControls, type Control } from './reachableControls'

/** What can be known between two steps of a walk. */
export type Sight = {
  controls: Control[]
  emptiness: Awaited<ReturnType<typeof emptinessOf>>
  stored: RootState
  /** Whose token the app holds. */
  customerId?: string
  /** How, when and where the order is served, if an order pill is in front. */
  orderPill?: string
  /** The page of the checkout that is on screen: "loading", "details", "payment", "bank" or "tracker". */
  checkout?: { step: string; basketId: string; total?: string }
  /** What the app has asked for since the last sight. */
  requests: ReceivedRequest[]
}

async function storedState(page: Page): Promise<RootState> {
  const entry = await page.evaluate(() => localStorage.getItem('persist:vantarosApplication'))
  const slices = JSON.parse(entry ?? '{}') as Record<keyof RootState, string>
  return mapValues(slices, (slice) => JSON.parse(slice) as unknown) as RootState
}

async function checkoutOnScreen(page: Page): Promise<Sight['checkout']> {
  const element = await page.getByTestId('webview-checkout').locator('iframe').elementHandle()
  const frame = await element.contentFrame()
  const { pathname, searchParams } = new URL(frame?.url() || ((await element.getAttribute('src')) ?? ''))
  const basketId = searchParams.get('basketId') ?? searchParams.get('order') ?? ''

  if (!frame?.url() || !(await frame.locator('main').isVisible())) return { step: 'loading', basketId }
  const isTracker = await frame.getByRole('heading', { name: /^Thank you/ }).isVisible()
  const step = isTracker ? 'tracker' : (pathname.split('/').at(-1) ?? '')
  return { step, basketId, total: step === 'payment' ? await frame.locator('#total').innerText() : undefined }
}

export async function look(page: Page, { state }: Sandbox, requestsSeen: number): Promise<Sight> {
  const controls = await reachableControls(page)
  const authorization = (await storedToken(page)) ?? ''
  const emptiness = await emptinessOf(page)
  // A spinner covers the checkout until its next page speaks.
  const hasCheckout =
    controls.some(({ name }) => name === 'webview-checkout') ||
    (emptiness === 'only a spinner' && (await page.getByTestId('webview-checkout').count()) > 0)
  return {
    controls,
    emptiness,
    stored: await storedState(page),
    customerId: customerOf(state, { authorization })?.id,
    orderPill: controls.find(({ name, isInOrderPill }) => isInOrderPill && name.includes(','))?.name,
    checkout: hasCheckout ? await checkoutOnScreen(page) : undefined,
    requests: state.requests.slice(requestsSeen),
  }
}
