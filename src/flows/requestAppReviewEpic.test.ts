import { engagementService } from '#/platform/engagement/sdk'
import { review } from '#/platform/review'
import { rootActions } from '#/state/rootActions'
import { startFlows } from '#test/startFlows'

test.each([
  [3, true, 2],
  [0, true, 4],
  [-1, true, 0],
  [undefined, true, 0],
  [0, false, 0],
])(
  'from order %s on, with reviews available: %s, four orders prompt %i times',
  async (minOrders, isAvailable, prompts) => {
    const flags = minOrders === undefined ? undefined : { NativeAppReviewPromptMinOrders: minOrders }
    const { run } = await startFlows({ flags })
    jest.spyOn(review, 'isAvailable').mockResolvedValue(isAvailable)
    const sendEvent = jest.spyOn(engagementService, 'event')

    await run(...Array.from({ length: 4 }, () => rootActions.addOrdersCount()))

    expect(sendEvent.mock.calls.filter(([name]) => name === 'review_prompt')).toHaveLength(prompts)
  },
)
