/*
 * Sends addresses and numbers to a simulated phone, then reads back what it opened, what it showed
 * and what the error sink received. `openUrl` returns before the phone has answered, so the checks
 * wait for the outcome.
 */
import { waitFor } from '@testing-library/react-native'
import { installErrorSink } from '#/services/errors/reportError'
import { phone } from '#test/phone'
import { callNumber } from './callNumber'
import { openUrl } from './openUrl'

test('an address loses its whitespace, and one that no app takes is reported without its query', async () => {
  const appInsights = jest.fn()
  installErrorSink(() => ({ userID: null, appInsights, newRelic: jest.fn() }))
  phone.unhandledSchemes = ['market']
  openUrl(' https://example.com/\nterms ')
  openUrl('market://details?id=app')

  // `openUrl` cuts queries from the message word by word, so the closing quote after `?id=app`
  // disappears with the query.
  await waitFor(() =>
    expect(appInsights).toHaveBeenCalledWith('Flow.Error.Generic', {
      message: "Error opening url: Could not open URL 'market://details No Activity found",
      url: 'market://details',
    }),
  )
  expect(phone.openedUrls).toEqual(['https://example.com/terms'])
})

test('a phone dials the number, and a tablet says that it cannot', async () => {
  callNumber('0255501234')
  await waitFor(() => expect(phone.openedUrls).toEqual(['tel:0255501234']))

  // With no app for `tel`, the same call has to end in an alert.
  phone.unhandledSchemes = ['tel']
  callNumber('0255501234')
  await waitFor(() => expect(phone.alerts).toMatchObject([{ title: 'Phone number is not available' }]))
})
