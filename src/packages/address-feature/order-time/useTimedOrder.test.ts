/*
 * Checks that a failure which comes back as an answer leaves no old times behind and reaches the
 * event log.
 */
import { act, waitFor } from '@testing-library/react-native'
import { renderHookInApp } from '#test/renderHookInApp'
import { useTimedOrder } from './useTimedOrder'

test('a failed request is logged and clears the times', async () => {
  const { result, sandbox } = await renderHookInApp(useTimedOrder)
  await act(() => result().fetchOrderingTimes(1001, 'Pickup'))
  expect(result().openingHours?.storeNo).toBe(1001)

  // The second request is for the same store and method, so its start keeps the times and only the
  // failed answer can clear them.
  sandbox.fail('orderingTimeSlots', { error: 'Out of service' })
  await act(() => result().fetchOrderingTimes(1001, 'Pickup'))

  expect(result()).toMatchObject({ openingHours: undefined, error: { name: 'ErrorRetrievingOrderTimes' } })
  await waitFor(() =>
    expect(JSON.stringify(sandbox.events())).toContain('OrderTime.OrderTime.ErrorRetrievingOrderTimes'),
  )
})
