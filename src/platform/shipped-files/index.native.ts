/*
 * Reads a packed text file: from the app bundle on iOS, from the `custom` asset folder on Android.
 */
import { File, Paths } from 'expo-file-system'
import { system } from '#/platform/system'
import type { ShippedFiles } from './types'

export const shippedFiles: ShippedFiles = {
  read: (name) =>
    (system.os === 'ios' ? new File(Paths.bundle, name) : new File(`asset:///custom/${name}`)).text(),
}
