import type { Page, Request } from '@playwright/test'
import { ORIGINS } from '../../sandbox/origins'
import { expect } from '../support/fixture'

/** Once for a debounced press, once for what its answer sets moving. */
const QUIET_ROUNDS = 2

/** Runs in the page. A background task comes after all that React has queued, however busy the machine is. */
const storageOnceIdle = (): Promise<string> =>
  scheduler.postTask(() => JSON.stringify(localStorage), { priority: 'background' })

/**
 * Gives the wait for the app to come to rest, so that a seed meets the same screen on every run: it asks for
 * nothing more, stores nothing new, and has every answer that the sandbox is not holding back.
 */
export function watchForRest(page: Page, isHeld: (request: Request) => boolean = () => false) {
  const pending = new Set<Request>()
  let asked = 0

  page.on('request', (request) => {
    if (request.resourceType() !== 'fetch' && !request.isNavigationRequest()) return
    // The browser does not always say what became of the requests of a page that it leaves.
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) pending.clear()
    asked += 1
    // The browser opens six connections to a host. While the sandbox holds back as many answers, no event can leave.
    if (request.url() !== `${ORIGINS.services}/telemetry`) pending.add(request)
  })
  page.on('requestfinished', (request) => pending.delete(request))
  page.on('requestfailed', (request) => pending.delete(request))
  page.on('framedetached', (frame) =>
    pending.forEach((request) => request.frame() === frame && pending.delete(request)),
  )

  const awaited = () => [...pending].filter((request) => !isHeld(request)).map((request) => request.url())
  async function trace() {
    const stored = await page.evaluate(storageOnceIdle)
    return `${asked} ${stored}`
  }

  return async function untilAtRest() {
    let before = await trace()
    for (let quiet = 0; quiet < QUIET_ROUNDS;) {
      await page.clock.fastForward(500)
      // The state is written a few timer ticks after it changes.
      await page.clock.runFor(50)
      await expect.poll(awaited, { intervals: [20] }).toEqual([])
      const after = await trace()
      quiet = after === before ? quiet + 1 : 0
      before = after
    }
  }
}
