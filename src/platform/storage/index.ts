import AsyncStorage from '@react-native-async-storage/async-storage'
import type { DeviceStorage } from './types'

function parseJson(text: string | null): unknown {
  try {
    return text === null ? null : JSON.parse(text)
  } catch {
    return null
  }
}

// The library keeps its entries in local storage in a browser, so one implementation serves both builds.
export const storage: DeviceStorage = {
  loadString: (key) => AsyncStorage.getItem(key),
  saveString: (key, value) => AsyncStorage.setItem(key, value),
  load: async (key) => parseJson(await AsyncStorage.getItem(key)),
  save: (key, value) => AsyncStorage.setItem(key, JSON.stringify(value ?? null)),
  remove: (key) => AsyncStorage.removeItem(key),
  keys: () => AsyncStorage.getAllKeys(),
}
