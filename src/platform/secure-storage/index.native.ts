import * as SecureStore from 'expo-secure-store'
import type { SecureStorage } from './types'

// A push can wake the app while the phone is locked, and secrets must not travel in a backup.
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

export const secureStorage: SecureStorage = {
  loadString: (key) => SecureStore.getItemAsync(key, OPTIONS),
  saveString: (key, value) => SecureStore.setItemAsync(key, value, OPTIONS),
  remove: (key) => SecureStore.deleteItemAsync(key, OPTIONS),
}
