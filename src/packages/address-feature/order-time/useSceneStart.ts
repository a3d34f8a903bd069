import { useState } from 'react'
import { useSourceDispatch, type WhenReady } from '../contexts/AddressDispatchContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import { useLatestTurn } from '../core/useLatestTurn'

/** Starts the order from a scene. A start that has to wait for a store is let go when the scene is left. */
export function useSceneStart() {
  const { startOrder } = useSourceDispatch()
  const startTurn = useLatestTurn()
  const [isStarting, setIsStarting] = useState(false)

  async function startFromScene(
    slot: TimeSlotAvailability | undefined,
    openingHours: OrderingTimeSlots | undefined,
    whenReady?: WhenReady,
  ) {
    const isLatest = startTurn()
    setIsStarting(true)
    const hasStarted = await startOrder(slot, openingHours, (start) => {
      if (!isLatest()) return
      if (whenReady) whenReady(start)
      else start()
    })
    if (!hasStarted) setIsStarting(false)
    return hasStarted
  }

  return { startFromScene, isStarting }
}
