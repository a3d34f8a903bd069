import { Fragment, type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { type TimeChoice, TimeChoiceContext } from './TimeChoiceContext'

const LONGEST_HOLD_MS = 5 * 60_000

type Props = PropsWithChildren<{
  /** False while another screen covers the step. */
  isInFront?: boolean
}>

/**
 * Ordering times hold for some minutes. For a customer who comes back to older ones, the step that has loaded them
 * begins anew: it loads others, and drops any start or question that was pending. Only the chosen time is kept.
 */
export function FreshOrderingTimes({ isInFront = true, children }: Props) {
  const [openedAt, setOpenedAt] = useState(() => Date.now())
  const choice = useState<TimeChoice>()

  function renewOldTimes() {
    // In either direction: the device's clock may have been set back.
    const areOld = Math.abs(Date.now() - openedAt) >= LONGEST_HOLD_MS
    if (isInFront && areOld) setOpenedAt(Date.now())
  }
  const renewOnReturn = useEffectEvent(renewOldTimes)
  // eslint-disable-next-line react-hooks/set-state-in-effect -- coming back to the screen is an event, told by a prop
  useEffect(() => renewOnReturn(), [isInFront])
  useAppStateChange((status) => {
    if (status === 'active') renewOldTimes()
  })

  return (
    <TimeChoiceContext value={choice}>
      <Fragment key={openedAt}>{children}</Fragment>
    </TimeChoiceContext>
  )
}
