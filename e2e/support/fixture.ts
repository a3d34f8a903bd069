import { expect as baseExpect, test as base } from '@playwright/test'
import { createSandbox, type Sandbox } from '../../sandbox/createSandbox'
import { Device } from './Device'
import { emptinessOf } from './emptinessOf'
import { startProxy } from './startProxy'

type Fixtures = {
  sandbox: Sandbox
  device: Device
  /** What went wrong behind the screen. A journey that provokes a fault takes it out of this list. */
  faults: string[]
}

/** What the app only logs. */
const LOGGED_FAULTS = /^(Missing text|Refused analytics event)/

function leavesTheMachine(address: string): boolean {
  const { protocol, hostname } = new URL(address)
  return protocol.startsWith('http') && hostname !== 'localhost' && !hostname.endsWith('.localhost')
}

export const test = base.extend<Fixtures>({
  // eslint-disable-next-line no-empty-pattern -- Playwright reads what a fixture needs from this pattern
  sandbox: async ({}, provide) => provide(createSandbox()),

  proxy: async ({ sandbox }, provide) => {
    const proxy = await startProxy(sandbox)
    await provide({ server: proxy.address, bypass: '<-loopback>' })
    proxy.stop()
  },

  page: async ({ page }, provide) => {
    await provide(page)
    await expect.poll(() => emptinessOf(page), 'what the last screen shows').toBeUndefined()
  },

  device: async ({ page }, provide) => provide(new Device(page)),

  faults: [
    async ({ context }, provide) => {
      const faults: string[] = []
      context.on('weberror', (failure) => faults.push(`Uncaught ${failure.error().stack}`))
      context.on('console', (message) => {
        if (LOGGED_FAULTS.test(message.text())) faults.push(message.text())
      })
      context.on('request', (request) => {
        if (leavesTheMachine(request.url())) faults.push(`Request to ${request.url()}`)
      })
      await provide(faults)
      expect([...new Set(faults)]).toEqual([])
    },
    { auto: true },
  ],
})

// Set here rather than in Playwright's configuration, because the benchmark runs the steps without it.
export const expect = baseExpect.configure({ timeout: 45_000 })
