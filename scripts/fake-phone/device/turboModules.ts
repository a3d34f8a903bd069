// React Native's native modules, and those of the libraries that are not Expo's.
import { cancel, schedule } from './clock'
import { device, emit } from './host'
import { constants, createRegistry, lenient, resolving, type Fake } from './lenient'
import { send } from './network'
import { OneTrust } from './oneTrust'
import { SAFE_AREA, WINDOW } from './renderer'
import { VENDOR_MODULES } from './vendors'

type Callback = (...values: unknown[]) => void

/** Made now, because New Relic replaces `Promise` with a script that is itself built on `queueMicrotask`. */
const resolved = Promise.resolve()

/**
 * Storage changes at once, but the callback waits for a timer, so the script never gets its answer
 * within its own call. Everything lives in `device.storage`, which each step's outcome reports.
 */
const RNCAsyncStorage = {
  multiGet(keys: string[], done: Callback) {
    // A key that was never stored must still have its pair, with null for the value.
    const pairs = keys.map((key) => [key, device.storage[key] ?? null])
    schedule(() => done(null, pairs))
  },
  multiSet(pairs: [string, string][], done: Callback) {
    for (const [key, value] of pairs) device.storage[key] = value
    schedule(() => done(null))
  },
  multiRemove(keys: string[], done: Callback) {
    for (const key of keys) delete device.storage[key]
    schedule(() => done(null))
  },
}

type Xhr = { method: string; url: string; data?: { string?: string } }

/** `XMLHttpRequest`, which the vendors' scripts use. */
async function sendXhr(id: number, { method, url, data }: Xhr) {
  // Only a string body is passed on, and the script's headers are dropped.
  const { status, body, staysOpen } = await send({ url, method, body: data?.string })
  emit('didReceiveNetworkResponse', [id, status, {}, url])
  // A stream delivers its text but never completes, so the script goes on treating the connection
  // as open.
  if (staysOpen) return emit('didReceiveNetworkIncrementalData', [id, body, 1, 0])
  emit('didReceiveNetworkData', [id, body])
  emit('didCompleteNetworkResponse', [id, null])
}

let lastXhrId = 0
/**
 * The two systems differ in who numbers a request. On Android the script brings the id; on iOS the
 * native side picks it and must hand it over, because the later events name the request by that id
 * alone.
 */
const SEND_REQUEST = {
  android: (method: string, url: string, id: number, _headers: unknown, data: Xhr['data']) =>
    void sendXhr(id, { method, url, data }),
  ios(request: Xhr, takeId: Callback) {
    takeId(++lastXhrId)
    void sendXhr(lastXhrId, request)
  },
}

const FAKES: Record<string, Fake> = {
  PlatformConstants: constants({
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    Version: 35,
    osVersion: '18.0',
  }),
  DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW } }),
  SourceCode: constants({ scriptURL: 'assets://index.bundle' }),
  I18nManager: constants({ isRTL: false }),
  AppState: {
    ...constants({ initialAppState: 'active' }),
    getCurrentAppState: (done: Callback) => done({ app_state: 'active' }),
  },
  StatusBarManager: constants({ HEIGHT: SAFE_AREA.insets.top }),
  Networking: {
    sendRequest: SEND_REQUEST[device.system],
    // On iOS the web views' cookies are out of its reach.
    clearCookies(done: Callback) {
      // Changed at once, while the callback comes by timer.
      if (device.system === 'android') device.hasWebCookies = false
      schedule(() => done(true))
    },
  },
  NativeMicrotasksCxx: { queueMicrotask: (callback: () => void) => void resolved.then(callback) },
  NativeIdleCallbacksCxx: {
    // Idle time comes after 1 ms of simulated time, and the callback is told that 50 ms remain
    // however long it has worked.
    requestIdleCallback: (callback: Callback) => schedule(() => callback({ timeRemaining: () => 50 }), 1),
    cancelIdleCallback: cancel,
  },
  // Lists draw nothing until they have a size: a list is a screen high, and its rows a quarter of that.
  NativeDOMCxx: {
    linkRootNode: () => ({}),
    measure: (_view: unknown, done: Callback) => done(0, 0, WINDOW.width, 200, 0, 0),
    // A list measured against itself is 800 high and a row within it 200, so four rows fill a
    // list.
    measureLayout: (view: unknown, ancestor: unknown, _fail: Callback, done: Callback) =>
      done(0, 0, WINDOW.width, view === ancestor ? 800 : 200),
  },

  RNCSafeAreaContext: constants({ initialWindowMetrics: SAFE_AREA }),
  RNCNetInfo: {
    getCurrentState: resolving({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  },
  RNCAsyncStorage,
  OneTrust,
}

export function installTurboModules() {
  // A vendor's module wins over an entry in `FAKES`. A name that has neither gets an empty fake,
  // whose methods resolve to null.
  const modules = createRegistry((name) => VENDOR_MODULES[name] ?? lenient(FAKES[name] ?? {}))
  Object.assign(globalThis, {
    nativeModuleProxy: modules,
    // Both ways in share one registry, so a module is the same object through either. Names that
    // the registry holds to be absent come out as null here.
    __turboModuleProxy: (name: string) => modules[name] ?? null,
  })
}
