import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import set from 'lodash/set'
import { writeDummyConfiguration } from '../scripts/phones/writeDummyConfiguration'
import { MARKET_CODES } from '../src/platform/settings/marketCodes'
import { readBuild } from './readBuild'

let folder: string

beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'vantaros-'))
  writeDummyConfiguration(folder)
})
afterEach(() => rmSync(folder, { recursive: true }))

const readRelease = () => readBuild({ APP_VARIANT: 'release', APP_CONFIG_DIR: folder })

function change(fileName: string, name: string, value: unknown) {
  const file = path.join(folder, fileName)
  writeFileSync(file, JSON.stringify(set(JSON.parse(readFileSync(file, 'utf8')) as object, name, value)))
}

test('the sandbox is the default variant, and serves every market', () => {
  const { isRelease, markets } = readBuild({})
  expect(isRelease).toBe(false)
  expect(markets.map(({ COUNTRY }) => COUNTRY)).toEqual(MARKET_CODES)
})

test('a misspelt variant does not quietly build the sandbox', () => {
  expect(() => readBuild({ APP_VARIANT: 'Release' })).toThrow('APP_VARIANT')
})

test('a release reads its own folder', () => {
  change('settings.json', 'MARKETS', 'JP,AU')
  change('settings.json', 'LUNCH_ORDER', 'TRUE')
  change('settings.json', 'GOOGLE_MAPS_URL', ' HTTPS://maps.example ')
  expect(readRelease()).toMatchObject({
    settings: { LUNCH_ORDER: true, GOOGLE_MAPS_URL: 'HTTPS://maps.example' },
    markets: [{ COUNTRY: 'JP' }, { COUNTRY: 'AU' }],
  })
})

test.each([
  ['settings.json', 'GOOGLE_MAPS_URL', undefined, 'GOOGLE_MAPS_URL: is missing'],
  ['settings.json', 'GOOGLE_MAPS_URL', 'maps.example', 'GOOGLE_MAPS_URL'],
  ['settings.json', 'GOOGLE_MAPS_URL', 'ftp://maps.example', 'GOOGLE_MAPS_URL'],
  ['settings.json', 'GOOGLE_MAPS_URL', 'https:maps.example', 'GOOGLE_MAPS_URL'],
  ['settings.json', 'GOOGLE_MAPS_URL', 'https://', 'GOOGLE_MAPS_URL'],
  ['settings.json', 'OAUTH_CLIENT_ID', '', 'OAUTH_CLIENT_ID'],
  ['settings.json', 'BUILD_NUMBER', 1.5, 'BUILD_NUMBER'],
  ['settings.json', 'HOTLINE_NUMBERS', ['0255500100'], 'HOTLINE_NUMBERS'],
  ['settings.json', 'IS_E2E', 'yes', 'IS_E2E: must be true or false'],
  ['settings.json', 'MARKETS', 'AU,UK', 'MARKETS.1'],
  [
    'settings.json',
    'MARKETING_EVENTS_URL',
    'http://localhost:9000',
    'Replace in settings.json: MARKETING_EVENTS_URL',
  ],
  ['config.json', 'NZ', undefined, 'MARKETS names NZ'],
  ['config.json', 'UK', {}, 'UK'],
  ['config.json', 'NZ.COUNTRY', 'AU', 'NZ.COUNTRY: must be "NZ"'],
  ['config.json', 'DE.CURRENCY_CODE', '€', 'DE.CURRENCY_CODE'],
  [
    'config.json',
    'FR.TRANSLATIONS_LOAD_PATH',
    'https://texts.example/fr.json',
    'must hold {{lng}} and {{ns}}',
  ],
  [
    'config.json',
    'JP.GOOGLE_MAPS_API_KEY',
    'sandbox-google-maps-key',
    'Replace in config.json: JP.GOOGLE_MAPS_API_KEY',
  ],
])('a release stops when %s has %s = %s', (fileName, name, value, message) => {
  change(fileName, name, value)
  expect(readRelease).toThrow(message)
})
