import { randomUUID } from 'node:crypto'
import type { FrameLocator, Locator, Page } from '@playwright/test'
import {
  DEVICE_STATE_KEY,
  type DeviceActivity,
  type DeviceEvents,
  type DeviceState,
} from '../../src/platform/simulator/types'

/** The simulated phone that a journey holds in its hand. */
export class Device {
  constructor(private readonly page: Page) {}

  /** Changes what the phone is like, before the first load or at any time after. It lasts across reloads. */
  async set(patch: Partial<DeviceState>) {
    if (this.page.url() !== 'about:blank') {
      await this.whenRunning()
      return this.page.evaluate((patch) => window.simulator.update(patch), patch)
    }
    await this.page.addInitScript(
      ({ key, patch, appliedMark }) => {
        if (window !== window.top || !location.protocol.startsWith('http')) return
        // Once only: a reload must not undo what has changed since.
        if (localStorage.getItem(appliedMark)) return
        localStorage.setItem(appliedMark, 'true')
        localStorage.setItem(
          key,
          JSON.stringify({ ...JSON.parse(localStorage.getItem(key) ?? '{}'), ...patch }),
        )
      },
      { key: DEVICE_STATE_KEY, patch, appliedMark: `simulator:preset:${randomUUID()}` },
    )
  }

  /** Starts the app, or starts it again, as a tap on the link would. */
  async launchWithLink(launchLink: string) {
    await this.set({ launchLink })
    await this.page.goto('/')
  }

  /** Hands a link to the running app. */
  openLink(url: string) {
    return this.emit('link', url)
  }

  pressBack() {
    return this.emit('back', null)
  }

  sendToBackground() {
    return this.emit('appState', 'background')
  }

  bringToForeground() {
    return this.emit('appState', 'active')
  }

  async goOffline() {
    await this.set({ online: false })
    await this.page.context().setOffline(true)
  }

  async goOnline() {
    await this.page.context().setOffline(false)
    await this.set({ online: true })
  }

  /** Ends the process behind every web view, as a phone short of memory does. */
  endWebContent() {
    return this.emit('webContentEnded', null)
  }

  /** The alert or permission prompt on screen. */
  get dialog(): Locator {
    return this.page.getByRole('alertdialog')
  }

  answerDialog(button: string) {
    return this.dialog.getByRole('button', { name: button, exact: true }).click()
  }

  /** The page inside the web view with this test id. */
  webView(testId: string): FrameLocator {
    return this.page.getByTestId(testId).frameLocator('iframe')
  }

  /** What the app has asked of the phone since it started; use with `expect.poll`. */
  async activity(): Promise<DeviceActivity> {
    await this.whenRunning()
    return this.page.evaluate(() => window.simulator.activity)
  }

  async openedUrls(): Promise<string[]> {
    return (await this.activity()).openedUrls
  }

  private async emit<Name extends keyof DeviceEvents>(name: Name, payload: DeviceEvents[Name]) {
    await this.whenRunning()
    const event: [keyof DeviceEvents, DeviceEvents[keyof DeviceEvents]] = [name, payload]
    await this.page.evaluate((event) => window.simulator.emit(...event), event)
  }

  private whenRunning() {
    return this.page.waitForFunction(() => 'simulator' in window)
  }
}
