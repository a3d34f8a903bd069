/*
 * Describes the requests from which order events are made. They form a union whose `type` literal
 * tells the compiler which other fields are present. The const objects act as enums: they exist at
 * run time, and the types are derived from them.
 */
import type { PricedResult } from '#/ordering/basket/basketRecords'

export const KivEventInfoType = {
  BasketEvent: 'BasketEvent',
  EmptyBasketEvent: 'EmptyBasketEvent',
  InteractionEvent: 'InteractionEvent',
  NavigationEvent: 'NavigationEvent',
} as const

export const KivInteractionEventType = {
  PlaceOrderButtonClicked: 0,
  OrderRestarted: 1,
  ProductDetailsButtonClicked: 2,
  ForgotPasswordButtonClicked: 3,
  PaymentFailed: 4,
  KivSessionFinalised: 5,
} as const

/**
 * Resolves to the numbers 0 to 5. PlaceOrderButtonClicked is 0, so compare with undefined rather
 * than testing for truth.
 */
export type KivInteraction = (typeof KivInteractionEventType)[keyof typeof KivInteractionEventType]

export type ReportedBasket = Pick<PricedResult['basket'], 'lines' | 'total' | 'totalDiscount'>

export type BasketEventInfo = {
  type: typeof KivEventInfoType.BasketEvent
  /** The type of the action that caused the validation. */
  actionType?: string
  /**
   * Each level may be missing or null, and generateBasketEvent then returns no event.
   */
  validBasketSubResponse?: { validateBasket?: { basket?: ReportedBasket | null } | null }
}

export type InteractionEventInfo = {
  type: typeof KivEventInfoType.InteractionEvent
  eventType: KivInteraction
  locationPath: string
  /**
   * Limited to plain values because generateInteractionEvent writes each one with String().
   */
  additionalInfo?: Record<string, string | number | boolean>
}

export type NavigationEventInfo = {
  type: typeof KivEventInfoType.NavigationEvent
  /** A path in the style of the ordering site, such as "/menu". */
  location: string
}

/** A request for one order event. */
export type KivEventInfo =
  | BasketEventInfo
  | InteractionEventInfo
  | NavigationEventInfo
  | { type: typeof KivEventInfoType.EmptyBasketEvent }

export type SendKivEvents = (info: KivEventInfo) => Promise<void>
