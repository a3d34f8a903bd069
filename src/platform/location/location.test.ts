/*
 * Checks the location service's permission answers and its time-out on a simulated phone.
 */
import { location } from '#/platform/location'
import { phone } from '#test/phone'

afterEach(() => jest.useRealTimers())

test('a check never asks, and a final refusal reads as blocked', async () => {
  phone.permissionAnswer = 'blocked'
  // The prepared refusal shows only after a request, which proves that the check did not ask.
  expect(await location.checkPermission()).toBe('denied')
  expect(await location.requestPermission()).toBe('blocked')
})

test('a position that never arrives times out', async () => {
  // Must come before the request, or its time-out would run on the real clock.
  jest.useFakeTimers()
  phone.position = null
  const position = location.currentPosition({ highAccuracy: true, timeoutMs: 10_000 })
  jest.advanceTimersByTime(10_000)
  await expect(position).rejects.toThrow('Timeout')
})
