/*
 * Runs the flag hooks and the promise-based getters against a sandboxed flag service whose answers
 * arrive on a fake clock. A test installs its answers first, then renders the hooks or calls a
 * getter, and moves time forward by hand. The session behind the getters is module state that
 * outlives a single test, so it is closed before each one.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { installSandbox } from '#test/installSandbox'
import { FIRST_VALUES_WAIT_MS, closeFlagSession } from './flagSession'
import { getFeatureBool, getFeatureNumber } from './getFeature'
import { useLaunchDarkly } from './LaunchDarklyContext'
import { LaunchDarklyProvider } from './LaunchDarklyProvider'
import { transformFeatures } from './transformFeatures'
import { useFeatureBool, useFeatureString } from './useFeature'

/**
 * Calling this again within a test replaces the answers, which is how a refresh gets different
 * values.
 */
function serveFlags(flags: Record<string, boolean | string>, afterMs = 0) {
  installSandbox({ flags }).delay('/flags', afterMs)
}

function useFlags() {
  return {
    ...useLaunchDarkly(),
    isHardUpsellOn: useFeatureBool('HardUpsell'),
    environment: useFeatureString('release-environment', 'Blue'),
  }
}

const start = () => renderHook(useFlags, { wrapper: LaunchDarklyProvider }).result
/**
 * The async form lets promise callbacks run between timers, and act applies the state updates they
 * cause.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  jest.useFakeTimers()
  // An open session with the same country and key would be reused, along with its settled promise
  // and the last test's values.
  closeFlagSession()
})
afterEach(() => jest.useRealTimers())

test('screens wait for the first values, and follow a refresh', async () => {
  serveFlags({ HardUpsell: true, 'release-environment': 'Green' }, 500)
  const flags = start()
  await wait(499)
  expect(flags.current).toBeNull()
  await wait(1)
  await waitFor(() => expect(flags.current).toMatchObject({ isHardUpsellOn: true, environment: 'Green' }))

  // HardUpsell is now absent and the text is empty, so both hooks must fall back to their defaults
  // instead of keeping the earlier values.
  serveFlags({ 'release-environment': '' })
  flags.current.update()
  await waitFor(() => expect(flags.current).toMatchObject({ isHardUpsellOn: false, environment: 'Blue' }))
})

test('a slow service leaves the defaults in force until it answers', async () => {
  serveFlags({ HardUpsell: true }, 10_000)
  // The getter opens the session synchronously, so its 3000 ms limit starts here, before anything
  // is rendered.
  const early = getFeatureBool('HardUpsell')
  const flags = start()

  await wait(FIRST_VALUES_WAIT_MS)
  expect(flags.current).toMatchObject({ isHardUpsellOn: false, hasValues: false })
  // The timer won the race while no values existed, so the getter resolved to its default.
  expect(await early).toBe(false)

  // The clock now stands at 13,000 ms, past the answer due at 10,000.
  await wait(10_000)
  expect(flags.current).toMatchObject({ isHardUpsellOn: true, hasValues: true })
})

test('a flag of a kind that the app cannot read does not spoil the others', async () => {
  installSandbox().fail('/flags', { body: JSON.stringify({ HardUpsell: true, 'web-banner': { id: 1 } }) })
  expect(await getFeatureBool('HardUpsell')).toBe(true)
})

test('an override wins in the boolean hook only', async () => {
  serveFlags({ HardUpsell: true })
  const flags = start()
  await waitFor(() => expect(flags.current).not.toBeNull())

  act(() => flags.current.setOverride('HardUpsell', false))
  act(() => flags.current.setOverride('release-environment', 'Green'))
  // The text hook reads only the remote values, and this flag was not served, so the override to
  // Green leaves Blue.
  expect(flags.current).toMatchObject({ isHardUpsellOn: false, environment: 'Blue' })
  expect(await getFeatureBool('HardUpsell')).toBe(true)
})

test('flows get real values before any provider has mounted; an unknown number is off', async () => {
  serveFlags({ ProductScrollerHalfnHalf: true }, 500)
  // Not awaited yet: the answer needs the clock to move, so awaiting here would hang.
  const values = Promise.all([
    getFeatureBool('ProductScrollerHalfnHalf'),
    getFeatureNumber('NativeAppReviewPromptMinOrders'),
  ])
  // 600 ms is past the answer at 500 but well short of the 3000 ms limit, so true can only have
  // come from the service.
  await wait(600)

  expect(await values).toEqual([true, -1])
})

test('outside a provider the hooks give their defaults', () => {
  expect(renderHook(useFlags).result.current).toMatchObject({ isHardUpsellOn: false, environment: 'Blue' })
})

test('flag rows come last key first, with their values as text', () => {
  expect(transformFeatures({ a: false, b: 'x' })).toMatchObject([
    { key: 'b', type: 'string', value: 'x' },
    { key: 'a', type: 'boolean', value: 'false' },
  ])
})
