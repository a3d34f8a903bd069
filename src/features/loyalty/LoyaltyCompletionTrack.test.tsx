import { act, screen } from '@testing-library/react-native'
import { rootActions } from '#/state/rootActions'
import { aLine } from '#test/orderingRecords'
import { signedInAs } from '#test/renderSignedIn'
import { renderWithBasket } from '#test/renderWithBasket'
import { LoyaltyCompletionTrack } from './LoyaltyCompletionTrack'

afterEach(() => jest.useRealTimers())

test('while the basket is unpriced, a track keeps its last figure, and one that has none is hidden', async () => {
  const { store, sandbox, rerender } = await renderWithBasket(null, {
    flags: { LoyaltyV2Enabled: true },
    lines: [aLine('SIDE.GARLICBREAD')],
    prepare: signedInAs(),
  })
  // The bar is animated, and must move only while the test waits.
  jest.useFakeTimers()
  const earlier = <LoyaltyCompletionTrack key="earlier" />
  // Held, so that both tracks learn the rules at the same moment.
  const rules = sandbox.hold('loyaltyBasketInfo')
  const validation = sandbox.hold('validateBasket')
  rerender([earlier])
  act(() => void store.dispatch(rootActions.updateBasketLineQuantity({ lineIndex: 0, quantity: 2 })))
  rerender([earlier, <LoyaltyCompletionTrack key="later" />])

  rules.release()
  await screen.findByText('Spend $10.00 more to earn 10 points')
  expect(screen.getAllByRole('progressbar')).toHaveLength(1)

  validation.release()
  expect(await screen.findAllByText('Spend $5.00 more to earn 10 points')).toHaveLength(2)
})
