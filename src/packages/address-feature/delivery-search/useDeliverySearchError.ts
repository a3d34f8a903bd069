import { useState } from 'react'

export type DeliverySearchError = {
  errorCode: string
  /** The missing attributes: joined by "&&" when all are needed, by "||" when one of them is. */
  reason?: string
}

/** The search shows one error at a time. */
export function useDeliverySearchError() {
  const [currentError, setCurrentError] = useState<DeliverySearchError>()
  return { currentError, setCurrentError }
}
