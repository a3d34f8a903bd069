import { settings } from '#/platform/settings'

export const toggleKeys = [
  'auto-popup',
  'oops-screen',
  'test-offers-images',
  'swrve-feedback-status',
  'state-dump',
] as const

type ToggleKey = (typeof toggleKeys)[number]

const allowedInProdToggles: ToggleKey[] = ['auto-popup']
const e2eSupressedToggles: ToggleKey[] = ['auto-popup']

/** Developer toggles are fixed by the build: all on outside production, unless they would upset a test run. */
export function getToggle(key: ToggleKey): boolean {
  if (settings.IS_E2E && e2eSupressedToggles.includes(key)) return false
  return settings.ENVIRONMENT !== 'PROD' || allowedInProdToggles.includes(key)
}
