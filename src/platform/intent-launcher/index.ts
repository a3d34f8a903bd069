import type { IntentLauncher } from './types'

export const intentLauncher: IntentLauncher | null = null
