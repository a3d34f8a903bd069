import { cancel, elapsed, schedule } from './clock'
import { device, host, reportError } from './host'

const HERMES_INTL = ['getCanonicalLocales', 'Collator', 'DateTimeFormat', 'NumberFormat']
const FRAME_MS = 16

/** With Node's whole `Intl` the app would skip the polyfills that every phone pays for. */
function reduceIntl() {
  for (const name of Object.getOwnPropertyNames(Intl)) {
    if (!HERMES_INTL.includes(name)) Reflect.deleteProperty(Intl, name)
  }
  for (const Format of [Intl.DateTimeFormat, Intl.NumberFormat]) {
    Reflect.deleteProperty(Format.prototype, 'formatRange')
    Reflect.deleteProperty(Format.prototype, 'formatRangeToParts')
  }

  // Node loads its own locale data on first use. That is not the app's time.
  new Intl.DateTimeFormat().format(0)
  new Intl.NumberFormat().format(0)
  'a'.localeCompare('b')
}

function makeRepeatable() {
  Date.now = () => device.now + elapsed()
  globalThis.Date = new Proxy(Date, {
    construct: (target, args, newTarget) =>
      Reflect.construct(target, args.length > 0 ? args : [Date.now()], newTarget) as Date,
  })

  let seed = 1
  Math.random = () => (seed = (seed * 16807) % 2147483647) / 2147483647
}

/** Installs what Hermes and React Native's C++ side provide before a script starts. */
export function installEngine() {
  reduceIntl()
  makeRepeatable()
  host.onUnhandledRejection(reportError)

  // React Native makes its own console, on top of `nativeLoggingHook`.
  Reflect.deleteProperty(globalThis, 'console')

  Object.assign(globalThis, {
    global: globalThis,
    nativeLoggingHook() {},
    nativePerformanceNow: elapsed,

    setTimeout: (callback: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) =>
      schedule(() => callback(...args), delay),
    setInterval: (callback: () => void, delay?: number) => schedule(callback, delay, { repeats: true }),
    requestAnimationFrame: (callback: (time: number) => void) =>
      schedule(() => callback(elapsed()), FRAME_MS),
    clearTimeout: cancel,
    clearInterval: cancel,
    cancelAnimationFrame: cancel,

    // Without this React Native takes the engine for one that has no promises.
    HermesInternal: { hasPromise: () => true },

    RN$Bridgeless: true,
    RN$registerCallableModule() {},
    RN$useAlwaysAvailableJSErrorHandling: true,
    // `console.error` arrives here too. React Native's own flags have no module, and keep their defaults.
    RN$handleException(error?: Partial<Error>) {
      if (!error?.message?.includes('Could not access feature flag')) reportError(error)
      return true
    },
  })
}
