/*
 * Anything but iOS counts as Android, whose numeric API level is turned into text.
 */
import { Platform } from 'react-native'
import type { System } from './types'

export const system: System = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  version: String(Platform.Version),
}
