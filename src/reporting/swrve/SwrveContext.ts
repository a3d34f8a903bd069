import { createContext, use } from 'react'
import { createClientSlot } from '../senders/createClientSlot'

export type Swrve = {
  getUserId: () => Promise<string>
  getExternalUserId: () => Promise<string>
  hasStartedTracking: () => Promise<boolean>
  /** Without a customer id, the device is identified. */
  identify: (customerId?: string | null) => Promise<void>
  stopTracking: () => Promise<void>
}

export const mountedSwrve = createClientSlot<Swrve>({
  getUserId: () => Promise.resolve(''),
  getExternalUserId: () => Promise.resolve(''),
  hasStartedTracking: () => Promise.resolve(false),
  identify: () => Promise.resolve(),
  stopTracking: () => Promise.resolve(),
})

// Sign-in and sign-out live above `SwrveProvider` and still need it, so the default forwards to the mounted one.
export const SwrveContext = createContext<Swrve>({
  getUserId: () => mountedSwrve.get().getUserId(),
  getExternalUserId: () => mountedSwrve.get().getExternalUserId(),
  hasStartedTracking: () => mountedSwrve.get().hasStartedTracking(),
  identify: (customerId) => mountedSwrve.get().identify(customerId),
  stopTracking: () => mountedSwrve.get().stopTracking(),
})

export function useSwrve(): Swrve {
  return use(SwrveContext)
}
