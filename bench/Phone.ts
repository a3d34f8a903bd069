import assert from 'node:assert/strict'
import type { Browser, CDPSession, Locator, Page } from '@playwright/test'
import { startProxy } from '../e2e/support/startProxy'
import { createSandbox, type Sandbox } from '../sandbox/createSandbox'
import { demoFlags } from '../sandbox/demoFlags'
import { originOf, PAGES } from '../scripts/browser/pages'
import { installSight, type Sight } from './probes/installSight'

const CPU_SLOWDOWN = 4

// tsx wraps named functions in this helper, also those that are sent to the page.
const NAME_HELPER = 'globalThis.__name = (named) => named'

/** A browser tab of a phone's size with nothing stored, and a sandbox of its own. */
export class Phone {
  private constructor(
    readonly page: Page,
    readonly sandbox: Sandbox,
    private readonly devTools: CDPSession,
  ) {}

  /** Lends a new phone for the length of `run`. An uncaught error in the page fails the measure. */
  static async lend<Outcome>(browser: Browser, run: (phone: Phone) => Promise<Outcome>): Promise<Outcome> {
    const sandbox = createSandbox({ flags: demoFlags('{}') })
    const proxy = await startProxy(sandbox)
    const context = await browser.newContext({
      baseURL: originOf(PAGES.app),
      viewport: { width: 390, height: 844 },
      locale: 'en-AU',
      proxy: { server: proxy.address, bypass: '<-loopback>' },
    })
    const errors: Error[] = []
    context.on('weberror', (failure) => errors.push(failure.error()))

    try {
      await context.addInitScript(NAME_HELPER)
      await context.addInitScript(installSight)
      const page = await context.newPage()
      const devTools = await context.newCDPSession(page)
      await devTools.send('Performance.enable', { timeDomain: 'threadTicks' })
      const outcome = await run(new Phone(page, sandbox, devTools))
      assert.ifError(errors[0])
      return outcome
    } catch (error) {
      await context.pages()[0]?.screenshot({ path: 'test-results/bench-failure.png' })
      throw error
    } finally {
      await context.close()
      proxy.stop()
    }
  }

  /** Only what is measured runs on the slow processor; getting there need not. */
  async slowly<Outcome>(run: () => Promise<Outcome>): Promise<Outcome> {
    await this.devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN })
    try {
      return await run()
    } finally {
      await this.devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    }
  }

  /** Resolves once the page has stopped changing. */
  settle(): Promise<void> {
    return this.page.evaluate(() => window.sight.stillness())
  }

  /**
   * The milliseconds that the main thread works from a tap until its outcome is painted and the page is still.
   * The time on the clock would mostly be the app's deliberate pauses and the server's, and flatter the ratio.
   */
  async timeTap(target: Locator, outcome: Sight): Promise<number> {
    // Finding and checking the target is work for the page too, so it is done beforehand.
    await target.click({ trial: true })
    await this.settle()
    const box = await target.boundingBox()
    assert.ok(box, 'The target of the tap is not on screen')
    assert.ok(
      !(await this.page.evaluate((sight) => window.sight.shows(sight), outcome)),
      'Nothing to wait for',
    )

    // Collecting earlier garbage costs half a tap, and in rounds that are all alike it keeps hitting the same one.
    await this.devTools.send('HeapProfiler.collectGarbage')

    return this.slowly(async () => {
      const before = await this.workedMs()
      await this.page.mouse.click(box.x + box.width / 2, box.y + box.height / 2)
      await this.page.evaluate((sight) => window.sight.painted(sight), outcome)
      await this.settle()
      return (await this.workedMs()) - before
    })
  }

  async heapBytes(): Promise<number> {
    await this.settle()
    await this.devTools.send('HeapProfiler.collectGarbage')
    return (await this.devTools.send('Runtime.getHeapUsage')).usedSize
  }

  private async workedMs(): Promise<number> {
    const { metrics } = await this.devTools.send('Performance.getMetrics')
    return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN) * 1000
  }
}
