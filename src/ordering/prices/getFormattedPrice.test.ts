/* eslint-disable @typescript-eslint/no-require-imports -- each runtime needs its own copy of the modules */
import { type CountryConfig, parseCountryConfigs } from '#/platform/configuration-file/schema'
import sandboxConfigs from '../../../config/sandbox/config.json'

/**
 * Captured before any test deletes them, so that restoreRuntime can put the runtime's own
 * constructors back on the shared Intl object.
 */
const nativeFormats = { NumberFormat: Intl.NumberFormat, PluralRules: Intl.PluralRules }

/**
 * Loads fresh modules for one runtime and returns a formatter that uses them. The Australian
 * settings are laid over the parsed configuration, so they do not pass through the schema.
 */
function start(runtime: 'native' | 'polyfilled', australia: Partial<CountryConfig> = {}) {
  // The formatter cache lives in its module and its key does not name the runtime. Without a
  // reset, a native formatter could answer in the polyfilled run.
  jest.resetModules()
  if (runtime === 'polyfilled') {
    Reflect.deleteProperty(Intl, 'NumberFormat')
    Reflect.deleteProperty(Intl, 'PluralRules')
    ;(require('#/platform/intl') as typeof import('#/platform/intl')).installIntl()
    expect(Intl.NumberFormat).toHaveProperty('polyfilled', true)
  }
  // Required after the reset, so that the copy which receives the configurations is the one that
  // getFormattedPrice reads.
  const { setAllConfigs } =
    require('#/services/market/currentMarket') as typeof import('#/services/market/currentMarket')
  const configs = parseCountryConfigs(sandboxConfigs)
  setAllConfigs({ ...configs, AU: { ...configs.AU!, ...australia } })
  const { getFormattedPrice } = require('./getFormattedPrice') as typeof import('./getFormattedPrice')
  // Locales may put a no-break space beside the symbol or between thousands. The pattern matches
  // those too, so the expected texts can use plain spaces.
  return (...values: Parameters<typeof getFormattedPrice>) => getFormattedPrice(...values).replace(/\s/g, ' ')
}

const restoreRuntime = () => void Object.assign(Intl, nativeFormats)

describe.each(['native', 'polyfilled'] as const)('with %s number formatting', (runtime) => {
  let format: ReturnType<typeof start>
  beforeAll(() => {
    format = start(runtime)
  })
  // Intl outlives the module reset, so the native tests further down would otherwise run on the
  // polyfill.
  afterAll(restoreRuntime)

  test.each([
    ['en-AU', '$1,234.50'],
    ['en-NZ', '$1,234.50'],
    ['fr-BE', '€ 1.234,50'],
    ['fr-FR', '1 234,50 €'],
    ['nl-NL', '€ 1.234,50'],
    ['de-DE', '1.234,50 €'],
    ['ja-JP', '￥1,235'],
    ['zh-TW', 'NT$1,235'],
    ['en-SG', '$1,234.50'],
    ['en-MY', 'RM 1,234.50'],
  ])('%s writes 1234.5 as %s', (culture, text) => expect(format(1234.5, culture)).toBe(text))
})

// Null, NaN and -0 are all falsy and become 0, so no minus sign appears. The digits '0' are a
// non-empty string and do count: 12.5 rounds to $13. As a plain replacement string, 'AU$$' would
// shrink to 'AU$'. The New Zealand dollar row keeps '$12.50', because the currency's longer symbol
// does not occur in the narrow text.
test.each<[Partial<CountryConfig>, number | null, string]>([
  [{}, null, '$0.00'],
  [{}, NaN, '$0.00'],
  [{}, -0, '$0.00'],
  [{ CURRENCY_DECIMAL_DIGITS_OVERRIDE: '0' }, 12.5, '$13'],
  [{ CURRENCY_DECIMAL_DIGITS_OVERRIDE: '0' }, 12.49, '$12'],
  [{ CURRENCY_SYMBOL_OVERRIDE: 'AU$$' }, 12.5, 'AU$$12.50'],
  [{ CURRENCY_SYMBOL_OVERRIDE: 'US$', CURRENCY_CODE: 'NZD' }, 12.5, '$12.50'],
  [{ CURRENCY_FORMAT_LOCALE: '' }, 12.5, '$12.50'],
])('with the settings %j, %s is %s', (settings, amount, text) => {
  expect(start('native', settings)(amount, 'en-AU')).toBe(text)
})

test('a market may leave its format locale empty', () => {
  const AU = { ...sandboxConfigs.AU, CURRENCY_FORMAT_LOCALE: '' }
  expect(parseCountryConfigs({ AU }).AU?.CURRENCY_FORMAT_LOCALE).toBe('')
})

// The first two cultures name no configured market, and an empty currency code makes
// Intl.NumberFormat throw. The euro setting in the first row shows that the fallback does not take
// its currency from the Australian configuration.
test.each<[string, Partial<CountryConfig>]>([
  ['de-XX', { CURRENCY_CODE: 'EUR' }],
  ['de', {}],
  ['en-AU', { CURRENCY_CODE: '' }],
])('falls back to Australian dollars for %s with %j, and says so', (culture, settings) => {
  const logged = jest.spyOn(console, 'error').mockImplementation()
  expect(start('native', settings)(5, culture)).toBe('$5.00')
  expect(logged).toHaveBeenCalledTimes(1)
  logged.mockRestore()
})
