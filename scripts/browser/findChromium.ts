import { execSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import path from 'node:path'
import { chromium } from '@playwright/test'

// The headless shell comes first: it draws no browser window, so journeys run much faster in it.
const COMMANDS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']

function onPath(command: string): string | undefined {
  const folders = process.env.PATH?.split(path.delimiter) ?? []
  return folders.map((folder) => path.join(folder, command)).find(existsSync)
}

/** The browser named by CHROMIUM_PATH, else one on PATH, else the one that Playwright downloaded. */
export function findChromium(): string | undefined {
  return (
    process.env.CHROMIUM_PATH ??
    COMMANDS.map(onPath).find(Boolean) ??
    [chromium.executablePath()].find(existsSync)
  )
}

export function installChromiumIfMissing(): void {
  if (findChromium()) return
  console.log('Installing Chromium…')
  const canUseApt = process.getuid?.() === 0 && onPath('apt-get')
  execSync(
    canUseApt
      ? 'apt-get update -qq && apt-get install -y -qq chromium-headless-shell'
      : 'npx playwright install chromium',
    { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } },
  )
}
