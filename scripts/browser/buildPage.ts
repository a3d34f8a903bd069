import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { copyFileSync, existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import type { Page } from './pages'

const INPUTS = [
  'src',
  'res',
  'config/sandbox',
  'translations',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
]

function filesBelow(entry: string): string[] {
  if (!statSync(entry).isDirectory()) return [entry]
  return readdirSync(entry).flatMap((name) => filesBelow(path.join(entry, name)))
}

function fingerprint({ rootModule }: Page): string {
  const inputs = rootModule ? [...INPUTS, path.dirname(rootModule)] : INPUTS
  const hash = createHash('sha256')
  for (const file of inputs.flatMap(filesBelow)) {
    if (!file.includes('.test.')) hash.update(file).update(readFileSync(file))
  }
  return hash.digest('hex')
}

/** Exports the page for the browser, unless its last export is still current. */
export function buildPage(page: Page): void {
  const stamp = path.join(page.folder, '.fingerprint')
  const current = fingerprint(page)
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) return

  console.log(`Building ${page.folder}. The first build takes a minute or two…`)
  const { status, stdout } = spawnSync(
    process.execPath,
    [require.resolve('expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', page.folder],
    {
      // Warnings show as they come. The list of assets does not.
      stdio: ['ignore', 'pipe', 'inherit'],
      encoding: 'utf8',
      env: {
        ...process.env,
        APP_VARIANT: 'sandbox',
        APP_ROOT_MODULE: page.rootModule,
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
      },
    },
  )
  if (status !== 0) throw new Error(`Building ${page.folder} failed:\n${stdout}`)
  copyFileSync('config/sandbox/config.json', path.join(page.folder, 'config.json'))
  writeFileSync(stamp, current)
}
