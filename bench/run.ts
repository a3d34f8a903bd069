// Measures the release on a fake phone and the browser build on a slowed processor. A missed target fails.
// Name measures to run only those: `npm run bench -- launch heap`.
import { chromium, type Browser } from '@playwright/test'
import { buildPage } from '../scripts/browser/buildPage'
import { findChromium, installChromiumIfMissing } from '../scripts/browser/findChromium'
import { PAGES } from '../scripts/browser/pages'
import { measureBytecode } from './measures/measureBytecode'
import { measureCategory } from './measures/measureCategory'
import { measureHeap } from './measures/measureHeap'
import { measureLaunch } from './measures/measureLaunch'
import { measureProduct } from './measures/measureProduct'
import { measureQuantity } from './measures/measureQuantity'
import { measureRedraws } from './measures/measureRedraws'
import { measureRoundTrips } from './measures/measureRoundTrips'
import { measureScrolling } from './measures/measureScrolling'
import { measureTaps } from './measures/measureTaps'
import { formatTable, isMet, type Result } from './results'

/**
 * Wraps a measure that needs a browser, so that nothing is built or launched until its turn comes.
 * Each wrapped measure gets a browser of its own, which is closed whether the measure resolves or
 * rejects.
 */
const inBrowser = (measure: (browser: Browser) => Promise<Result[]>) => async () => {
  installChromiumIfMissing()
  buildPage(PAGES.app)
  const browser = await chromium.launch({ executablePath: findChromium() })
  return measure(browser).finally(() => browser.close())
}

/**
 * The keys are the names accepted on the command line. Measures run in the order written here,
 * whatever the order of the arguments.
 */
const MEASURES: Record<string, () => Promise<Result[]>> = {
  launch: measureLaunch,
  taps: measureTaps,
  trips: measureRoundTrips,
  category: inBrowser(measureCategory),
  scrolling: inBrowser(measureScrolling),
  product: inBrowser(measureProduct),
  quantity: inBrowser(measureQuantity),
  redraws: inBrowser(measureRedraws),
  heap: inBrowser(measureHeap),
  bytecode: measureBytecode,
}

async function run(wanted: string[]) {
  // Names are checked before anything is measured, so a misspelt one fails at once and not after
  // minutes of work.
  const unknown = wanted.find((name) => !(name in MEASURES))
  if (unknown) throw new Error(`No measure is called "${unknown}". Try: ${Object.keys(MEASURES).join(', ')}`)

  const results: Result[] = []
  for (const [name, measure] of Object.entries(MEASURES)) {
    // An empty list of names means every measure runs.
    if (wanted.length > 0 && !wanted.includes(name)) continue
    console.log(`Measuring ${name}…`)
    results.push(...(await measure()))
  }

  console.log(`\n${formatTable(results)}\n\nTimings come from Node and a browser, not from a phone.`)
  // Setting the code, where calling `process.exit` would stop at once, lets the table and any
  // cleanup finish first.
  if (!results.every(isMet)) process.exitCode = 1
}

void run(process.argv.slice(2))
