/*
 * Checks the order-event hook from the outside: a small component restarts the order at the press
 * of a button, and the tests look at the requests and error events that reach the sandbox.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Button } from 'react-native'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from '#test/renderInApp'
import { KivEventInfoType, KivInteractionEventType } from './kivEventInfo'
import { useKivEventsHandler } from './useKivEventsHandler'

function Restart() {
  const dispatch = useAppDispatch()
  const { sendKivEvents } = useKivEventsHandler()

  function restart() {
    // The reset comes first on purpose. `sendKivEvents` belongs to the draw before the press, so
    // it still holds the old order's state and reports under the old id.
    dispatch(rootActions.resetOrderId())
    const eventType = KivInteractionEventType.OrderRestarted
    void sendKivEvents({ type: KivEventInfoType.InteractionEvent, eventType, locationPath: '/' })
  }
  return <Button title="Restart" onPress={restart} />
}

const flags = { IsKivVersionThreeEnabled: true }
const restart = () => fireEvent.press(screen.getByRole('button', { name: /restart/i }))

test('a restart is reported under the id of the order that ended, unless that order was placed', async () => {
  const { store, sandbox } = await renderInApp(<Restart />, {
    flags,
    // The first order counts as placed, so the first press sends nothing and merely starts a new
    // order.
    prepare: ({ store }) => store.dispatch(rootActions.finalizeKivSession()),
  })
  restart()
  // Read between the presses: this is the id of the second order, which the second press ends and
  // replaces.
  const kivId = store.getState().currentOrderDetailsReducer.advanceOrderId
  restart()

  await waitFor(() =>
    expect(sandbox.requests('sendKivEvent')).toMatchObject([
      { variables: { culture: 'en-AU', input: { kivId, basketEvent: { totalPrice: 0 } } } },
      { variables: { input: { kivId, navigationEvent: { step: 1000 }, store: { storeNumber: '' } } } },
    ]),
  )
})

test('a lost event is reported', async () => {
  const { sandbox } = await renderInApp(<Restart />, { flags })
  sandbox.fail('sendKivEvent', { error: 'Service down' })
  restart()

  await waitFor(() =>
    expect(JSON.stringify(sandbox.events())).toContain('Error in sendKivEventMutation: Service down'),
  )
})
