import noop from 'lodash/noop'
import { createContext, type PropsWithChildren, useState } from 'react'

type ReturningCustomer = {
  /** The launch started an order, whose details the customer has not been shown yet. */
  owesConfirmation: boolean
  settle: () => void
}

export const ReturningCustomerContext = createContext<ReturningCustomer>({
  owesConfirmation: false,
  settle: noop,
})

export function ReturningCustomerProvider({
  isStarted,
  children,
}: PropsWithChildren<{ isStarted: boolean }>) {
  const [owesConfirmation, setOwesConfirmation] = useState(isStarted)
  const settle = () => setOwesConfirmation(false)

  return <ReturningCustomerContext value={{ owesConfirmation, settle }}>{children}</ReturningCustomerContext>
}
