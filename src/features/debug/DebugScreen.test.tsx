import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { renderSignedIn } from '#test/renderSignedIn'
import { DebugScreen } from './DebugScreen'

const ORDER_LINES = /^staging-test-scene\.info\.History Orders.*\.item-\d$/

test('shows the five newest orders as they were when it opened, and copies a line', async () => {
  await renderSignedIn(<DebugScreen />, {
    prepare({ store }) {
      for (const orderId of 'ABCDEFG') store.dispatch(rootActions.saveNewHistoryOrder({ orderId }))
    },
  })
  fireEvent.press(screen.getByRole('button', { name: 'Clear history orders' }))

  const lines = screen.getAllByTestId(ORDER_LINES)
  expect(lines).toHaveLength(5)
  expect(lines[0]).toHaveTextContent('G')
  expect(screen.getByText('Status: true, Login Provider: Email')).toBeOnTheScreen()

  fireEvent.press(screen.getByText('C'))
  expect(phone.clipboard).toBe('C')
})

test.each(['Trigger GraphQL Network error', 'Trigger GraphQL Query error'])(
  '"%s" is reported',
  async (name) => {
    const { sandbox } = await renderInApp(<DebugScreen />)
    fireEvent.press(await screen.findByRole('button', { name }))

    await waitFor(() =>
      expect(sandbox.events().map((event) => event.name)).toContainEqual(
        expect.stringMatching(/Flow\.Error\.(GraphQL|Network)$/),
      ),
    )
  },
)
