/*
 * Places page visits and interactions on a numbered scale of the ordering journey. Two tables lead
 * from a path or an interaction to a step name, and stepNumber turns the name into its number,
 * looking at the basket only for "Shopping". A path without a row gives no event, while an
 * interaction gives one each time. The steps Empty, PlaceOrder, FailedPayment and Tracking are
 * reached through interactions alone.
 */
import type { KivNavigationEvent } from '#/graphql/generated/types'
import {
  type InteractionEventInfo,
  type KivInteraction,
  KivInteractionEventType as Interaction,
  type NavigationEventInfo,
} from './kivEventInfo'
import type { CurrentOrderRecord } from './kivRecords'

const KivNavigationStep = {
  Empty: 1000,
  Browsing: 1100,
  Ordering: 1200,
  CheckingOut: 1300,
  CheckoutPage: 1400,
  PlaceOrder: 1500,
  ProcessOrder: 1600,
  FailedPayment: 1700,
  CustomerDetails: 1800,
  Tracking: 1900,
} as const

/** "Shopping" is `Browsing` while the basket is empty and `Ordering` once it holds something. */
type StepName = keyof typeof KivNavigationStep | 'Shopping'

/**
 * The Record type makes the compiler ask for a row here whenever an interaction is added.
 */
const INTERACTION_STEPS: Record<KivInteraction, StepName> = {
  [Interaction.OrderRestarted]: 'Empty',
  [Interaction.ProductDetailsButtonClicked]: 'Shopping',
  [Interaction.PlaceOrderButtonClicked]: 'PlaceOrder',
  [Interaction.PaymentFailed]: 'FailedPayment',
  [Interaction.ForgotPasswordButtonClicked]: 'CustomerDetails',
  [Interaction.KivSessionFinalised]: 'Tracking',
}

/**
 * Paths match exactly unless `withSubPaths` is set. The '/' row must stay without it, as it stands
 * for the root page alone.
 */
const PATH_STEPS: { path: string; step: StepName; withSubPaths?: true }[] = [
  { path: '/menu', step: 'Shopping', withSubPaths: true },
  { path: '/basket', step: 'Shopping' },
  { path: '/product', step: 'Shopping', withSubPaths: true },
  { path: '/checkout/details', step: 'CheckingOut' },
  { path: '/nativeAppCheckout/details', step: 'CheckingOut' },
  { path: '/checkout/payment', step: 'CheckoutPage' },
  { path: '/nativeAppCheckout/payment', step: 'CheckoutPage' },
  { path: '/checkout/processing', step: 'ProcessOrder' },
  { path: '/nativeAppCheckout/processing', step: 'ProcessOrder', withSubPaths: true },
  { path: '/', step: 'CustomerDetails' },
  { path: '/login', step: 'CustomerDetails' },
  { path: '/nativeAppLogin', step: 'CustomerDetails' },
  { path: '/create-account', step: 'CustomerDetails' },
  { path: '/nativeAppCreateAccount', step: 'CustomerDetails' },
  { path: '/my-account', step: 'CustomerDetails', withSubPaths: true },
  { path: '/nativeAppMyAccount', step: 'CustomerDetails', withSubPaths: true },
  { path: '/delivery-address-list', step: 'CustomerDetails' },
  { path: '/delivery-address-search-result', step: 'CustomerDetails' },
  { path: '/delivery-address/searchList', step: 'CustomerDetails' },
  { path: '/delivery-address', step: 'CustomerDetails' },
  { path: '/order-time', step: 'CustomerDetails' },
  { path: '/store-search', step: 'CustomerDetails' },
]

function stepNumber(name: StepName, isBasketEmpty: boolean): number {
  // Past this check the name can only be "Shopping", which has no number of its own in
  // KivNavigationStep.
  if (name !== 'Shopping') return KivNavigationStep[name]
  return isBasketEmpty ? KivNavigationStep.Browsing : KivNavigationStep.Ordering
}

function mapNavigationStep(location: string, isBasketEmpty: boolean): number | undefined {
  // The slash after the path keeps lookalikes out: '/menu/pizzas' matches '/menu', but '/menus'
  // does not. '/basket/edit' finds no row, because '/basket' takes no sub-paths.
  const row = PATH_STEPS.find(
    ({ path, withSubPaths }) => location === path || (withSubPaths && location.startsWith(`${path}/`)),
  )
  return row && stepNumber(row.step, isBasketEmpty)
}

function mapInteractionStep(interaction: KivInteraction, isBasketEmpty: boolean): number {
  return stepNumber(INTERACTION_STEPS[interaction], isBasketEmpty)
}

export function generateNavigationEvent(
  { location }: NavigationEventInfo,
  { isBasketEmpty }: CurrentOrderRecord,
): KivNavigationEvent | undefined {
  const step = mapNavigationStep(location, isBasketEmpty)
  // The page is reported as the full location, not as the path of the row that matched, so
  // '/menu/pizzas' keeps its ending.
  return step === undefined ? undefined : { page: location, step }
}

export function generateInteractionEvent(
  { eventType, locationPath, additionalInfo }: InteractionEventInfo,
  { isBasketEmpty }: CurrentOrderRecord,
): KivNavigationEvent {
  // The extra details are flattened into one string: { size: 'L', count: 2 } becomes
  // "size:L;count:2". Without details the field stays undefined.
  return {
    page: locationPath,
    additionalInfo:
      additionalInfo &&
      Object.entries(additionalInfo)
        .map(([key, value]) => `${key}:${String(value)}`)
        .join(';'),
    step: mapInteractionStep(eventType, isBasketEmpty),
  }
}
