import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { buildPage } from './browser/buildPage'
import { installChromiumIfMissing } from './browser/findChromium'
import { PAGES } from './browser/pages'

/** A journey's name stands for its file; anything else goes to Playwright as it is. */
function playwrightArgument(argument: string): string {
  const journey = `e2e/${argument}.e2e.ts`
  return existsSync(journey) ? journey : argument
}

installChromiumIfMissing()
buildPage(PAGES.app)
buildPage(PAGES.catalogue)

const { status } = spawnSync(
  process.execPath,
  [require.resolve('@playwright/test/cli'), 'test', ...process.argv.slice(2).map(playwrightArgument)],
  { stdio: 'inherit' },
)
process.exitCode = status ?? 1
