import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/browser/findChromium'
import { originOf, PAGES } from './scripts/browser/pages'

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: 0,
  // Generous, because a busy machine slows every step and a passing journey never waits that long.
  timeout: 240_000,
  reporter: 'dot',
  use: {
    baseURL: originOf(PAGES.app),
    viewport: { width: 390, height: 844 },
    actionTimeout: 45_000,
    locale: 'en-AU',
    // No market lies in this zone, so a screen that mixes up the device's and the store's time fails.
    timezoneId: 'America/Los_Angeles',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findChromium() },
  },
})
