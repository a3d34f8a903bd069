import * as v from 'valibot'
import { navigationRef } from './navigationRef'

const paymentParams = v.object({ stage: v.picklist(['paying', 'placed']) })

/** "paying" lasts from the moment that money may be moving until the site has said how it ended. */
export type PaymentStage = v.InferOutput<typeof paymentParams>['stage']

/** The open checkout's route, also while another screen covers it. */
export function checkoutRoute() {
  if (!navigationRef.isReady()) return undefined
  return navigationRef.getRootState()?.routes.find(({ name }) => name === 'payment')
}

/** The checkout keeps its stage in its route, where it ends with the screen and is restored with it. */
export function paymentStage(
  route: { params?: object } | undefined = checkoutRoute(),
): PaymentStage | undefined {
  const params = route?.params
  return v.is(paymentParams, params) ? params.stage : undefined
}
