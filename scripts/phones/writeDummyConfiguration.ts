import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'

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

function withDummyValues(exampleFile: string): string {
  return readFileSync(path.join('config/sandbox', exampleFile), 'utf8')
    .replaceAll('http://localhost', 'https://localhost')
    .replaceAll(/localhost:(\d+)/g, 'host-$1.vantaros.example')
    .replaceAll('sandbox', 'dummy')
}

/** Writes a release configuration that is well formed and leads nowhere. */
export function writeDummyConfiguration(folder: string) {
  const settings = JSON.parse(withDummyValues('settings.json')) as object
  const files = {
    'config.json': withDummyValues('config.json'),
    'settings.json': JSON.stringify({ ...settings, ...NATIVE_SETTINGS, ENVIRONMENT: 'PROD' }),
    'google-services.json': '{}',
    'GoogleService-Info.plist': GOOGLE_SERVICES_PLIST,
  }
  mkdirSync(folder, { recursive: true })
  for (const [name, content] of Object.entries(files)) writeFileSync(path.join(folder, name), content)
}
