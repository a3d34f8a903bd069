import { act, renderHook, screen, waitFor } from '@testing-library/react-native'
import { settings } from '#/platform/settings'
import type { MarketCode } from '#/platform/settings/marketCodes'
import { phone } from '#test/phone'
import { useConfig, useCountryConfig } from './ConfigContext'
import { ConfigProvider } from './ConfigProvider'
import { getCountryCode } from './currentMarket'

function start(onLeaveMarket = jest.fn()) {
  return renderHook(() => ({ ...useConfig(), record: useCountryConfig() }), {
    wrapper: ({ children }) => <ConfigProvider onLeaveMarket={onLeaveMarket}>{children}</ConfigProvider>,
  }).result
}

afterEach(() => jest.restoreAllMocks())

test.each<[string, MarketCode[], string, string, string | null]>([
  ['the stored choice', ['AU'], 'NZ', 'AU', 'NZ'],
  ["the build's only market", ['JP'], '', 'AU', 'JP'],
  ["the device's country", ['NL', 'BE'], '', 'BE', 'BE'],
  ["the device's country when the stored market has no record", ['NL', 'BE'], 'LU', 'BE', 'BE'],
  ['no market for a device abroad', ['NL', 'BE'], '', 'AU', null],
])('starts in %s', async (_, markets, stored, deviceCountry, country) => {
  jest.replaceProperty(settings, 'MARKETS', markets)
  phone.storage.set('USER_COUNTRY', stored)
  phone.country = deviceCountry
  const market = start()

  await waitFor(() => expect(market.current).toMatchObject({ country, record: { COUNTRY: country ?? 'NL' } }))
  expect(phone.storage.get('USER_COUNTRY')).toBe(country ?? '')
})

test('only moving from one market to another counts as leaving it', async () => {
  phone.country = 'US'
  const onLeaveMarket = jest.fn()
  const market = start(onLeaveMarket)
  await waitFor(() => expect(market.current).not.toBeNull())

  act(() => market.current.changeCountry('FR'))
  act(() => market.current.changeCountry('FR'))
  expect(onLeaveMarket).not.toHaveBeenCalled()

  act(() => market.current.changeCountry('DE'))
  expect(onLeaveMarket).toHaveBeenCalledTimes(1)
  expect([market.current.record.COUNTRY, getCountryCode(), phone.storage.get('USER_COUNTRY')]).toEqual([
    'DE',
    'DE',
    'DE',
  ])
})

test('an unreadable configuration file shows a message, not a blank screen', async () => {
  phone.configurationText = '{ "AU": '
  start()

  expect(await screen.findByRole('alert')).toHaveTextContent(/could not start/)
})
