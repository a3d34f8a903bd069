import { screen } from '@testing-library/react-native'
import { aLine } from '#test/orderingRecords'
import { renderInStartedOrder } from '#test/startedOrder'
import { Line } from './Line'

test.each([
  ['BasketLine', 1],
  ['ProductLine', 0],
] as const)('a %s is drawn with %i remove buttons', async (type, count) => {
  await renderInStartedOrder(({ store }) => (
    <Line items={store.getState().menuReducer.menuItems ?? {}} lineData={{ ...aLine('DRINK.COLA'), type }} />
  ))

  expect(await screen.findByText(/^Cola/)).toBeOnTheScreen()
  expect(screen.queryAllByRole('button', { name: /^Remove/ })).toHaveLength(count)
})
