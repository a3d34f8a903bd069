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

test("a deal's product can be seen and removed after it has left the menu", async () => {
  await renderInStartedOrder(<Line items={{}} lineData={aLine('DRINK.COLA')} isVoucherLine />)

  expect(await screen.findByRole('button', { name: 'Remove DRINK.COLA' })).toBeOnTheScreen()
})
