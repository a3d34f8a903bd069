/** Names that callers probe for. An answer would make a module look like a promise or a React element. */
const PROBED = /^(then|toJSON|\$\$typeof|_.*|[A-Z_]+)$/

/** The script looks for these and does without them. An empty fake would be taken for the real thing. */
const ABSENT = new Set([
  'EXDevLauncher',
  'ExpoGo',
  'ExpoObserve',
  'ExpoUpdates',
  'NativePerformanceCxx',
  'NativeReactNativeFeatureFlagsCxx',
  'NativeUnimoduleProxy',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
])

export type Fake = Record<string, unknown>

export const resolving = (value: unknown) => () => Promise.resolve(value)

export const constants = (values: object) => ({ getConstants: () => values })

function NativeClass() {
  return lenient({ addListener: () => ({ remove() {} }) })
}

/** Fills the gaps of a fake, so that only what the script reads an answer from has to be written out. */
export function lenient(fake: Fake): Fake {
  return new Proxy(fake, {
    get(target, name, receiver): unknown {
      if (name in target || typeof name !== 'string' || PROBED.test(name)) {
        return Reflect.get(target, name, receiver)
      }
      if (name === 'getConstants') return () => ({})
      if (name === 'ViewPrototypes') return {}
      return /^[A-Z]/.test(name) ? NativeClass : resolving(null)
    },
  })
}

/** Native modules by name, each made when it is first asked for. */
export function createRegistry(create: (name: string) => Fake) {
  return new Proxy<Record<string, Fake>>(
    {},
    {
      get: (modules, name) =>
        typeof name !== 'string' || ABSENT.has(name) ? undefined : (modules[name] ??= create(name)),
    },
  )
}
