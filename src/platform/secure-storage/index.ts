import { storage } from '#/platform/storage'
import type { SecureStorage } from './types'

// A browser has no keychain. This build only ever holds the sandbox's made-up tokens.
const entry = (key: string) => `keychain:${key}`

export const secureStorage: SecureStorage = {
  loadString: (key) => storage.loadString(entry(key)),
  saveString: (key, value) => storage.saveString(entry(key), value),
  remove: (key) => storage.remove(entry(key)),
}
