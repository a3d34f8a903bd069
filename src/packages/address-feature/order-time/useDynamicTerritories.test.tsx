/*
 * Runs the hook inside the app against a sandboxed backend and checks which store the order ends
 * up with. Each test starts from a delivery order at store 1002, waits for the hook's state to
 * settle and then confirms.
 */
import { act, waitFor } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { renderInApp } from '#test/renderInApp'
import { chooseStore } from '#test/startedOrder'
import { useDynamicTerritories } from './useDynamicTerritories'

type Territories = ReturnType<typeof useDynamicTerritories>

const slotAt = (storeNo: number) => ({
  slotTime: '2040-03-05T18:00:00+11:00',
  timeSlotStatus: 'Available',
  storeNo,
})

function Probe({ onResult }: { onResult: (result: Territories) => void }) {
  const result = useDynamicTerritories()
  // Has no dependency list, so it reports after each render and the test reads the newest result.
  useLayoutEffect(() => onResult(result))
  return null
}

/** The order names Fernleigh, but its address lies in Harbourside's territory. */
async function openForDelivery(DynamicTerritories = true) {
  // Renders nothing at first, so the order already has its store when the hook mounts and takes it
  // as its first known store.
  const app = await renderInApp(null, { flags: { DynamicTerritories } })
  await chooseStore(app.store, { serviceMethod: 'Delivery', storeNo: 1002 })
  let latest: Territories
  app.rerender(<Probe onResult={(result) => void (latest = result)} />)
  return {
    ...app,
    // A function, because `latest` is replaced on later renders.
    result: () => latest,
    storeNo: () => app.store.getState().storeReducer.currentStore?.storeNo,
  }
}

test('an order for now goes to the calculated store', async () => {
  const { result, storeNo } = await openForDelivery()
  await waitFor(() => expect(result().currentStore?.storeNo).toBe(1001))
  expect(result()).toMatchObject({
    isLoadingTimeSlots: false,
    dynamicOpeningHours: { storeNo: 1001, currentStoreStatusMessage: null },
  })

  // Without a slot, the store of the calculated times is written: 1001 replaces 1002.
  await act(async () => result().confirmStoreForOrder())
  expect(storeNo()).toBe(1001)
})

test('a slot is confirmed with its own store or not at all', async () => {
  const { result, storeNo, sandbox } = await openForDelivery()
  await waitFor(() => expect(result().currentStore).toBeDefined())
  act(() => result().fetchStoreIfNeeded(1004))
  await waitFor(() => expect(result().isLoadingStore).toBe(false))
  // Set up after 1004 has loaded, so only the lookup of 1006 fails.
  sandbox.fail('store', { error: 'Out of service' })
  act(() => result().fetchStoreIfNeeded(1006))
  await waitFor(() => expect(result().isLoadingStore).toBe(false))
  sandbox.restore()

  // Store 1006 never became known, so the order stays at 1002.
  expect(result().confirmStoreForOrder(slotAt(1006))).toBe(false)
  expect(storeNo()).toBe(1002)

  // The failed lookup does not remove 1004 from the known stores.
  await act(async () => result().confirmStoreForOrder(slotAt(1004)))
  expect(storeNo()).toBe(1004)
})

test('without the flag nothing is calculated', async () => {
  const { result, sandbox } = await openForDelivery(false)

  expect(result().confirmStoreForOrder()).toBe(false)
  expect(sandbox.requests('calculateDeliveryOrderingTimes')).toEqual([])
})
