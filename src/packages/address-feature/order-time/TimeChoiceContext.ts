import { createContext, type Dispatch, type SetStateAction } from 'react'
import { useProvided } from '../contexts/useProvided'

/** The day and the slot that a customer has chosen, at this store and in this language. */
export type TimeChoice = { storeNo: number | undefined; locale: string; date?: string; time?: string }

/** Lies above the ordering times, which the choice outlasts. */
export const TimeChoiceContext = createContext<
  [TimeChoice | undefined, Dispatch<SetStateAction<TimeChoice | undefined>>] | undefined
>(undefined)

export const useTimeChoice = () => useProvided(TimeChoiceContext)
