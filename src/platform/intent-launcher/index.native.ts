import { requireOptionalNativeModule } from 'expo'
import type { IntentLauncher } from './types'

/** Our own Android module, in modules/intent-launcher. Null on iOS. */
export const intentLauncher = requireOptionalNativeModule<IntentLauncher>('IntentLauncher')
