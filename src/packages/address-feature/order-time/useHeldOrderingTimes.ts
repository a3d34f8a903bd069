import { useRef, useState } from 'react'
import type { ServiceMethodEnum, TimedOrderSlotsQuery } from '#/graphql/generated/types'
import type { OrderingTimeSlots } from '../core/orderRecords'

type Subject = { storeNo: number; serviceMethod: ServiceMethodEnum }

export type OrderingTimesAnswer<Failure> = {
  data?: TimedOrderSlotsQuery
  error?: Failure
  /** The times held so far no longer count, even if the answer brings none. */
  replaces?: boolean
}

type Held<Failure> = Partial<Subject> & {
  openingHours?: OrderingTimeSlots
  loading: boolean
  /** The last failure; a later success leaves it in place. */
  error?: Failure
  /** Whether the latest request ended without times. */
  hasFailed: boolean
}

/** Holds the ordering times of the store and service method that were asked for last, and no others. */
export function useHeldOrderingTimes<Failure>() {
  const [held, setHeld] = useState<Held<Failure>>({ loading: false, hasFailed: false })
  const latest = useRef<unknown>(undefined)

  async function load(subject: Subject, request: Promise<OrderingTimesAnswer<Failure>>) {
    latest.current = request
    setHeld(({ storeNo, serviceMethod, openingHours, error }) => {
      const isSameSubject = storeNo === subject.storeNo && serviceMethod === subject.serviceMethod
      const kept = isSameSubject ? openingHours : undefined
      return { ...subject, openingHours: kept, error, loading: true, hasFailed: false }
    })

    const answer = await request
    if (latest.current === request) {
      setHeld((previous) => ({
        ...subject,
        openingHours: answer.data?.orderingTimeSlots ?? (answer.replaces ? undefined : previous.openingHours),
        error: answer.error ?? previous.error,
        loading: false,
        hasFailed: !answer.data?.orderingTimeSlots,
      }))
    }
    return answer.data
  }

  const { openingHours, loading, error, hasFailed } = held
  return { load, openingHours, loading, error, hasFailed }
}
