import { installErrorSink, reportError, reportErrorWithAppInsights } from './reportError'

function installSink() {
  const sink = { userID: 'customer-1', appInsights: jest.fn(), newRelic: jest.fn() }
  installErrorSink(() => sink)
  return sink
}

test('only the New Relic copy names the customer and the screen', async () => {
  const { appInsights, newRelic } = installSink()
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

  expect(newRelic.mock.lastCall).toMatchObject(['Flow.Error.Generic', { name: 'TypeError', message: 'Lost' }])
})

test('addresses lose their query and fragment, in texts and in errors alike', async () => {
  const { appInsights, newRelic } = installSink()
  const cause = new Error("Could not open URL 'bank://pay?otp=4711': No app takes it")
  await reportError('Flow.Error.Generic', {
    url: "https://example.com:8443/pay?name=O'Hara&otp=4711#token",
    message: `Error opening url: ${cause.message}`,
    params: JSON.stringify({ page: 'https://example.com/#4711', title: 'Why?' }),
    cause,
  })

  expect(appInsights).toHaveBeenCalledWith(
    'Flow.Error.Generic',
    expect.objectContaining({
      url: 'https://example.com:8443/pay',
      message: "Error opening url: Could not open URL 'bank://pay No app takes it",
      params: '{"page":"https://example.com/","title":"Why?"}',
    }),
  )
  expect(JSON.stringify([appInsights.mock.calls, newRelic.mock.calls])).not.toContain('4711')
})

test('nothing is sent before the store has a state, not even through senders of its own', async () => {
  installErrorSink(() => undefined)
  const sender = jest.fn()
  await reportErrorWithAppInsights(sender, sender).reportError('Flow.Error.Generic', {})

  expect(sender).not.toHaveBeenCalled()
})
