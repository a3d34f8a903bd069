/*
 * Derives a release configuration from the sandbox's example files by rewriting their text, and
 * offers the reverse mapping for addresses. The two directions must change together, since an
 * address that is rewritten here is only recognised there by the same host pattern.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'

/**
 * The XML declaration follows the backtick directly, because XML allows nothing before it, not
 * even a line break.
 */
const GOOGLE_SERVICES_PLIST = `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0">
<dict>
  <key>GOOGLE_APP_ID</key><string>1:1:ios:1</string>
  <key>REVERSED_CLIENT_ID</key><string>com.googleusercontent.apps.dummy</string>
</dict>
</plist>
`

const NATIVE_SETTINGS = {
  APPLE_PAY_MERCHANT_ID: 'merchant.example.vantaros',
  SWRVE_APP_ID: 1,
  SWRVE_API_KEY: 'dummy-swrve-key',
}

/** The SDK reports any key that is not a UUID. */
const APP_INSIGHTS_KEY = '00000000-0000-4000-8000-000000000000'

function withDummyValues(exampleFile: string): string {
  return readFileSync(path.join('config/sandbox', exampleFile), 'utf8')
    .replaceAll('http://localhost', 'https://localhost')
    .replaceAll(/localhost:(\d+)/g, 'host-$1.vantaros.example')
    .replaceAll(/InstrumentationKey=[\w-]+/g, `InstrumentationKey=${APP_INSIGHTS_KEY}`)
    .replaceAll('sandbox', 'dummy')
}

/** Turns an address of the dummy configuration back into the sandbox's. */
export function withExampleValues(url: string): string {
  return url
    .replace(/^https:\/\/host-(\d+)\.vantaros\.example/, 'http://localhost:$1')
    .replaceAll('dummy', 'sandbox')
}

/** Writes a release configuration that is well formed and leads nowhere. */
export function writeDummyConfiguration(folder: string) {
  const settings = JSON.parse(withDummyValues('settings.json')) as object
  // Later spreads win, so the native settings and ENVIRONMENT replace values of the same name from
  // the example.
  const files = {
    'config.json': withDummyValues('config.json'),
    'settings.json': JSON.stringify({ ...settings, ...NATIVE_SETTINGS, ENVIRONMENT: 'PROD' }),
    'google-services.json': '{}',
    'GoogleService-Info.plist': GOOGLE_SERVICES_PLIST,
  }
  mkdirSync(folder, { recursive: true })
  for (const [name, content] of Object.entries(files)) writeFileSync(path.join(folder, name), content)
}
