/*
 * Runs the live activity hook in an empty component under a pretended iOS version, and records
 * what it asks of the phone. `openOnIos` sets the platform before it renders, because the hook
 * reads the version during render. `setUp` then places an order in the sandbox, gives it a status
 * and calls the hook through a ref.
 */
import { act } from '@testing-library/react-native'
import { createRef, useImperativeHandle, type Ref } from 'react'
import { validateBasketMutation } from '#/graphql/generated/documents'
import type { OrderStatus, ServiceMethodEnum } from '#/graphql/generated/types'
import { LiveActivityManager } from '#/platform/live-activity/sdk'
import { system } from '#/platform/system'
import { APOLLO_CLIENT } from '#/services/backend/apolloClient'
import { renderInApp } from '#test/renderInApp'
import { useLiveActivity } from './useLiveActivity'

type Hook = ReturnType<typeof useLiveActivity>

function Probe({ ref }: { ref: Ref<Hook> }) {
  const hook = useLiveActivity()
  // Without a dependency list the ref is refreshed on every render, so a test calls the hook's
  // latest functions.
  useImperativeHandle(ref, () => hook)
  return null
}

async function openOnIos(version: string, flags = {}) {
  jest.replaceProperty(system, 'os', 'ios')
  jest.replaceProperty(system, 'version', version)
  const hook = createRef<Hook>()
  const { sandbox } = await renderInApp(<Probe ref={hook} />, {
    flags: { NativeAppLiveActivities: true, ...flags },
  })

  /** Places an order of this id, and gives what was asked of the phone for it. */
  async function setUp(
    id: string,
    serviceMethod: ServiceMethodEnum,
    status: OrderStatus,
    schedule?: 'NOW' | 'SELECT',
  ) {
    const input = { id, header: { storeNo: 1001, serviceMethod }, body: { lines: [] } }
    await act(() => APOLLO_CLIENT.mutate({ mutation: validateBasketMutation, variables: { input } }))
    sandbox.placeOrder(id).status = status

    // Spying again on a method that is already spied on gives the same spy, so its calls are
    // cleared. Otherwise a case that starts nothing would report the stage of the case before.
    const start = jest.spyOn(LiveActivityManager, 'startActivity').mockClear()
    const register = jest.spyOn(LiveActivityManager, 'registerPushToStartToken').mockClear()
    await act(async () => hook.current?.setupLiveActivity(id, schedule))
    const [, , , stage, eta] = start.mock.lastCall ?? []
    return { stage, eta, isRegistered: register.mock.calls.length > 0 }
  }

  return { hook, setUp }
}

afterEach(async () => {
  // An activity left running would carry over: the iOS 17.1 case starts one for order "a", and the
  // 17.2 case would then find "a" already active and not register.
  await LiveActivityManager.endActivity()
  jest.restoreAllMocks()
})

test('an activity starts at the stage that the order has reached, and only once', async () => {
  const { hook, setUp } = await openOnIos('16.2.1')
  // Each row gives id, service method, status, schedule and the expected stage. Rows a and b
  // differ only in the schedule, which alone decides there. Row e shows that "NOW" does not revive
  // a cancelled order, and the second f that an order with an activity gets no other. The estimate
  // is null for a started activity, as its flag is off.
  const cases = [
    ['a', 'Pickup', 'SentToStore', 'NOW', 'SentToStore'],
    ['b', 'Pickup', 'SentToStore', undefined, undefined],
    ['c', 'Pickup', 'Timed', 'SELECT', undefined],
    ['d', 'Pickup', 'Leaving', undefined, undefined],
    ['e', 'Pickup', 'Cancelled', 'NOW', undefined],
    ['f', 'Delivery', 'Leaving', undefined, 'Dispatched'],
    ['f', 'Delivery', 'Leaving', 'NOW', undefined],
  ] as const

  for (const [id, method, status, schedule, stage] of cases) {
    expect({ id, ...(await setUp(id, method, status, schedule)) }).toMatchObject({
      id,
      stage,
      eta: stage && null,
    })
  }
  expect(hook.current?.liveActivityEnabled).toBe(true)
})

test.each([
  ['16.1', { stage: undefined, isRegistered: false }],
  ['17.1', { stage: 'Made', eta: expect.any(String) as string, isRegistered: false }],
  ['17.2', { stage: undefined, isRegistered: true }],
])('with backend pushes on, iOS %s is asked for %j', async (version, asked) => {
  const { setUp } = await openOnIos(version, {
    NativeAppLiveActivitiesBackendPush: true,
    EstimatedTimeInTracker: true,
  })
  expect(await setUp('a', 'Pickup', 'Cooking')).toMatchObject(asked)
})
