// The native SDKs that collect. Each notes its calls, and whether the real one would have passed them on.
import type { Vendor, VendorCall } from '../protocol'
import { sleep } from './clock'
import { device, reportError } from './host'
import { constants, lenient, resolving, type Fake } from './lenient'

/** Swrve identifies over the network, and a slow answer must not cost the launch's events. */
const IDENTIFY_MS = 2000

const calls: (Omit<VendorCall, 'args'> & { args: unknown[] })[] = []

/** The calls since the last time. Their arguments are written out only now, so that this is not timed. */
export const takeVendorCalls = (): VendorCall[] =>
  calls.splice(0).map((call) => ({ ...call, args: JSON.stringify(call.args) }))

/** Calls that only read from an SDK, or wire up its events. */
const LOCAL = /^(get|is|addListener|removeListeners|startedListening)/

/** `isHeard` is asked after the call, so that one which starts the collecting counts. */
function noting(vendor: Vendor, isHeard: (method: string, args: unknown[]) => boolean, fake: Fake): Fake {
  return new Proxy(lenient(fake), {
    get(target, method) {
      const member: unknown = Reflect.get(target, method)
      if (typeof member !== 'function' || typeof method !== 'string' || LOCAL.test(method)) return member
      return (...args: unknown[]): unknown => {
        const result: unknown = Reflect.apply(member, target, args)
        calls.push({ vendor, method, args, isHeard: isHeard(method, args) })
        return result
      }
    },
  })
}

/** Firebase's script copies the methods that it can list, so the gaps of its modules are not filled. */
const listable = (...names: string[]) => Object.fromEntries(names.map((name) => [name, resolving(null)]))

const collects = { ...device.collectsByDefault, swrve: false }
let swrveUser: string | null = null

export const VENDOR_MODULES: Record<string, Fake> = {
  NativeRNFBTurboApp: {
    ...constants({
      NATIVE_FIREBASE_APPS: [
        { appConfig: { name: '[DEFAULT]' }, options: { appId: '1', apiKey: 'dummy', projectId: 'dummy' } },
      ],
      FIREBASE_RAW_JSON: '{}',
    }),
    ...listable('addListener', 'removeListeners'),
  },
  NativeRNFBTurboAnalytics: noting('Firebase Analytics', () => collects.analytics, {
    ...constants({}),
    ...listable('logEvent', 'setUserId', 'setUserProperty', 'setUserProperties', 'setDefaultEventParameters'),
    getAppInstanceId: resolving('app-instance'),
    setAnalyticsCollectionEnabled: async (isOn: boolean) => void (collects.analytics = isOn),
  }),
  NativeRNFBTurboPerf: noting('Firebase Performance', () => collects.performance, {
    ...constants({}),
    ...listable('startTrace', 'stopTrace'),
    setPerformanceCollectionEnabled: async (isOn: boolean) => void (collects.performance = isOn),
  }),

  NRMModularAgent: noting('New Relic', () => true, {
    // Its script takes over the unhandled rejections and brings them here: Node never sees them.
    recordHandledException: ({ name, message }: Error) =>
      reportError(`Sent to New Relic: ${name}: ${message}`),
  }),

  // The native projects create it unstarted. It drops what it is told until it has identified someone.
  SwrvePlugin: noting('Swrve', (method) => collects.swrve || ['identify', 'start'].includes(method), {
    async identify(user: string) {
      await sleep(IDENTIFY_MS)
      collects.swrve = true
      swrveUser = user
    },
    stopTracking: () => void (collects.swrve = false),
    isStarted: async () => collects.swrve,
    getUserId: resolving('swrve-user'),
    getExternalUserId: async () => swrveUser,
  }),

  FBSettings: noting('Facebook', (_method, [setting]) => setting !== false, {}),
  FBAppEventsLogger: noting('Facebook', () => true, constants({ AppEvents: {}, AppEventParams: {} })),
}
