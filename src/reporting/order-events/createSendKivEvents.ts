/*
 * Turns one reported happening into at most one event for the service, or two for a restart. The
 * common fields are built first from the mappers, then the part that belongs to the kind of event
 * is added, and the result goes to the transport. An error on the way rejects the promise before
 * that event is handed over.
 */
import type { KivEventInput } from '#/graphql/generated/types'
import { generateBaseEvent } from './generateBaseEvent'
import { generateBasketEvent, generateEmptyBasketEvent } from './generateBasketEvent'
import { generateInteractionEvent, generateNavigationEvent } from './journeySteps'
import {
  type KivEventInfo,
  KivEventInfoType,
  KivInteractionEventType,
  type SendKivEvents,
} from './kivEventInfo'
import type { KivMappers } from './kivRecords'

type Pipeline = {
  isEnabled: () => boolean
  transport: (event: KivEventInput) => unknown
  mappers: KivMappers
}

/** `sendKivEvents` rejects when an event cannot be built, and does not wait for the transport. */
export function createSendKivEvents({ isEnabled, transport, mappers }: Pipeline) {
  const sendKivEvents: SendKivEvents = async (info) => {
    if (!isEnabled()) return
    // The inner call carries an `EmptyBasketEvent`, which is no restart, so the recursion ends
    // after one level.
    await checkAndHandleRestart(sendKivEvents, info)

    const base = generateBaseEvent({
      locale: mappers.getLocale(),
      currentOrder: mappers.getCurrentOrder(),
      customer: mappers.getCustomer(),
      store: mappers.getStore(),
      session: mappers.getSession(),
    })
    const event = await handleEventAndSetResult(base, info, mappers)
    // Some happenings give no event, such as a path that is no step of the journey.
    if (event) transport(event)
  }
  return { sendKivEvents }
}

/** A restart empties the basket, and the service hears of that first. */
async function checkAndHandleRestart(send: SendKivEvents, info: KivEventInfo) {
  if (
    info.type === KivEventInfoType.InteractionEvent &&
    info.eventType === KivInteractionEventType.OrderRestarted
  ) {
    await send({ type: KivEventInfoType.EmptyBasketEvent })
  }
}

async function handleEventAndSetResult(
  base: KivEventInput,
  info: KivEventInfo,
  mappers: KivMappers,
): Promise<KivEventInput | undefined> {
  switch (info.type) {
    case KivEventInfoType.BasketEvent: {
      // This may wait for the menu. `base` was built before that, so its time stamp tells when the
      // event was reported.
      const basketEvent = await generateBasketEvent(info, mappers.getStore())
      return basketEvent && { ...base, basketEvent }
    }
    case KivEventInfoType.EmptyBasketEvent:
      return { ...base, basketEvent: generateEmptyBasketEvent() }
    case KivEventInfoType.InteractionEvent:
      return { ...base, navigationEvent: generateInteractionEvent(info, mappers.getCurrentOrder()) }
    case KivEventInfoType.NavigationEvent: {
      const navigationEvent = generateNavigationEvent(info, mappers.getCurrentOrder())
      return navigationEvent && { ...base, navigationEvent }
    }
  }
}
