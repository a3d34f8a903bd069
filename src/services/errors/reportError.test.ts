/*
 * Tests what reaches the two telemetry senders, using a sink of mocks installed afresh in each
 * test that expects a report.
 */
import { installErrorSink, reportError, reportErrorWithAppInsights } from './reportError'

function installSink() {
  const sink = { userID: 'customer-1', appInsights: jest.fn(), newRelic: jest.fn() }
  installErrorSink(() => sink)
  return sink
}

test('only the New Relic copy names the customer and the screen', async () => {
  const { appInsights, newRelic } = installSink()
  // The bag's own userID reaches App Insights untouched, but the sink's is spread after it for New
  // Relic and wins.
  await reportError('Flow.Error.Generic', { message: 'Lost', userID: 'someone else' })

  expect(appInsights).toHaveBeenCalledWith('Flow.Error.Generic', { message: 'Lost', userID: 'someone else' })
  expect(newRelic).toHaveBeenCalledWith('Flow.Error.Generic', {
    message: 'Lost',
    userID: 'customer-1',
    screenName: null,
  })
})

test('an error given as the bag keeps its message, and one failing sender does not silence the other', async () => {
  const { appInsights, newRelic } = installSink()
  appInsights.mockRejectedValue(new Error('Offline'))
  await reportError('Flow.Error.Generic', new TypeError('Lost'))

  // An error's message is not enumerable and its name is inherited, so both arrive only because
  // they are picked by name.
  expect(newRelic.mock.lastCall).toMatchObject(['Flow.Error.Generic', { name: 'TypeError', message: 'Lost' }])
})

test('nothing is sent before the store has a state, not even through senders of its own', async () => {
  installErrorSink(() => undefined)
  const sender = jest.fn()
  // The missing sink ends the report before the given senders are considered.
  await reportErrorWithAppInsights(sender, sender).reportError('Flow.Error.Generic', {})

  expect(sender).not.toHaveBeenCalled()
})
