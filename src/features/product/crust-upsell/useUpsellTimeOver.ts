import { Duration } from 'luxon'
import { useState } from 'react'
import { useAppSelector } from '#/state/hooks'
import { getDoNotShowCrustUpsell } from '#/state/selectors/upsellSelectors'

const REFUSAL_LASTS_MS = Duration.fromObject({ days: 28 }).toMillis()

/** Whether the customer's refusal of the popup is old enough to ask again. */
export function useUpsellTimeOver(): boolean {
  const answer = useAppSelector(getDoNotShowCrustUpsell)
  const [now] = useState(Date.now)
  return answer !== '' && now - Number(answer) >= REFUSAL_LASTS_MS
}
