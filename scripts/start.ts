import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:http'
import { createSandbox } from '../sandbox/createSandbox'
import { demoFlags } from '../sandbox/demoFlags'
import { listen } from '../sandbox/listen'
import { buildPage } from './browser/buildPage'
import { originOf, PAGES } from './browser/pages'
import { servePage } from './browser/servePage'

function explain(error: unknown): string {
  if (error instanceof Error && 'code' in error && error.code === 'EADDRINUSE' && 'port' in error) {
    return `Port ${String(error.port)} is taken. Stop the program that uses it, then try again.`
  }
  return error instanceof Error ? error.message : String(error)
}

async function start() {
  const page = process.argv[2] === 'catalogue' ? PAGES.catalogue : PAGES.app

  // The ports come first, so that a taken one is reported before the long build.
  await once(createServer(servePage(page)).listen(page.port, 'localhost'), 'listening')
  await listen(createSandbox({ flags: demoFlags() }))
  buildPage(page)

  console.log(`\n${page.title} is running. Open ${originOf(page)}\nPress Ctrl-C to stop.`)
}

/** Serves the app from the bundler, with Fast Refresh, in place of an export. */
async function develop() {
  await listen(createSandbox({ flags: demoFlags() }))

  const bundler = spawn(
    process.execPath,
    [require.resolve('expo/bin/cli'), 'start', '--web', '--localhost', '--port', String(PAGES.app.port)],
    {
      stdio: 'inherit',
      env: {
        ...process.env,
        APP_VARIANT: 'sandbox',
        // Served at the root, where the app looks for config.json.
        EXPO_PUBLIC_FOLDER: 'config/sandbox',
        EXPO_PUBLIC_RELOAD_TEXTS: '1',
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
      },
    },
  )
  await once(bundler, 'exit')
  process.exit(bundler.exitCode ?? 1)
}

// Nothing is kept on disk, so there is nothing to tidy up.
process.on('SIGINT', () => process.exit())

const run = process.argv[2] === 'dev' ? develop : start

run().catch((error: unknown) => {
  console.error(explain(error))
  process.exit(1)
})
