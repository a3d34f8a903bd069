/*
 * Installs the `expo` global, through which the script finds Expo's native modules. A module is
 * made when first asked for: its entry in `FAKES` is laid over a `NativeObject`, and `lenient`
 * answers for whatever neither has. Keychain writes go to `device`, where `perform` in main.ts
 * picks them up for the outcome. The `splash` state is shared in the same way, to tell when a
 * screen became usable.
 */
import { thisMoment, type Moment } from './clock'
import { ExpoFetchModule } from './expoFetch'
import { device } from './host'
import { createRegistry, lenient, resolving, type Fake } from './lenient'
import { NativeObject } from './NativeObject'

/** The markets' configuration is not in the script: the app reads it from a shipped file. */
class FileSystemEntry extends NativeObject {
  constructor(readonly uri: string) {
    super()
  }
  validatePath() {}
  async text() {
    // Any other file reads as empty instead of failing.
    return this.uri.endsWith('/config.json') ? device.configuration : ''
  }
}

/**
 * Draws on `Math.random`, which `installEngine` has seeded, so the ids repeat from run to run. A
 * draw of 0.7 gives 11.2, then 11, then `b`.
 */
const randomDigit = () => Math.floor(Math.random() * 16).toString(16)
const randomUuid = () => 'xxxxxxxx-xxxx-4xxx-axxx-xxxxxxxxxxxx'.replace(/x/g, randomDigit)
const denied = resolving({ granted: false, canAskAgain: false, status: 'denied' })

/** Nothing is usable while the splash is held over it. */
export const splash: { isHeld: boolean; hiddenAt?: Moment } = { isHeld: false }

const FAKES: Record<string, Fake> = {
  ExpoFetchModule,
  FileSystem: {
    FileSystemFile: FileSystemEntry,
    FileSystemDirectory: FileSystemEntry,
    bundleDirectory: device.system === 'ios' ? 'file:///Vantaros.app/' : 'asset:///',
  },
  ExponentConstants: {
    manifest: '{}',
    executionEnvironment: 'bare',
    getWebViewUserAgentAsync: resolving('Phone'),
  },
  ExpoApplication: {
    applicationId: 'example.vantaros.dummy',
    applicationName: "Vantaro's",
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
  },
  ExpoDevice: { deviceType: 1, modelName: 'Phone', osName: device.system, osVersion: '15' },
  ExpoLocalization: {
    getCalendars: () => [{ timeZone: device.timeZone }],
    getLocales: () => [
      { languageTag: `en-${device.country}`, languageCode: 'en', regionCode: device.country },
    ],
  },
  ExpoCrypto: {
    randomUUID: randomUuid,
    getRandomValues(array: Uint8Array) {
      // Fills the caller's own array, as the Web Crypto function does. Products run from 0 to just
      // under 256, and storing them in a byte array drops the fraction, so 255.9 becomes 255.
      array.set(array.map(() => Math.random() * 256))
      return array
    },
  },
  ExpoSecureStore: {
    // A missing key gives null, not undefined.
    getValueWithKeyAsync: async (key: string) => device.keychain[key] ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void (device.keychain[key] = value),
    deleteValueWithKeyAsync: async (key: string) => void delete device.keychain[key],
  },
  ExpoSplashScreen: {
    preventAutoHideAsync: async () => (splash.isHeld = true),
    hide() {
      splash.isHeld = false
      // Keeps the first moment only; hiding the splash again does not move it.
      splash.hiddenAt ??= thisMoment()
    },
  },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoAsset: { downloadAsync: async (name: string) => `file:///${name}` },
  ExpoNotificationPermissionsModule: { getPermissionsAsync: denied },
  ExpoTrackingTransparency: { requestPermissionsAsync: denied },
}

export function installExpoModules() {
  // `Object.assign` skips undefined, so a module without an entry in `FAKES` is still a working
  // `NativeObject`.
  Object.assign(globalThis, {
    expo: {
      modules: createRegistry((name) => lenient(Object.assign(new NativeObject(), FAKES[name]))),
      EventEmitter: NativeObject,
      NativeModule: NativeObject,
      SharedObject: NativeObject,
      SharedRef: NativeObject,
      uuidv4: randomUuid,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  })
}
