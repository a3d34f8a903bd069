import { z } from 'zod'
import { navigationRef } from './navigationRef'

const paymentParams = z.object({ stage: z.enum(['paying', 'placed']) })

/** "paying" lasts from the moment that money may be moving until the site has said how it ended. */
export type PaymentStage = z.output<typeof paymentParams>['stage']

/** The open checkout's route, also while another screen covers it. */
export function checkoutRoute() {
  if (!navigationRef.isReady()) return undefined
  return navigationRef.getRootState()?.routes.find(({ name }) => name === 'payment')
}

/** The checkout keeps its stage in its route, where it ends with the screen and is restored with it. */
export const paymentStage = (): PaymentStage | undefined =>
  paymentParams.safeParse(checkoutRoute()?.params).data?.stage
