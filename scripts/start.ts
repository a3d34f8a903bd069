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

// Nothing is kept on disk, so there is nothing to tidy up.
process.on('SIGINT', () => process.exit())

start().catch((error: unknown) => {
  console.error(explain(error))
  process.exit(1)
})
