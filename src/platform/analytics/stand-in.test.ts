import { analyticsService as sdk } from './sdk'
import { analyticsService as standIn } from './stand-in'

jest.mock('@react-native-firebase/perf', () => ({}))
jest.mock('@react-native-firebase/app/dist/module/internal/nativeModule', () => ({
  setReactNativeModule: jest.fn(),
}))
jest.mock('@react-native-firebase/app/dist/module/internal/nativeModuleAndroidIos', () => ({
  getReactNativeModule: () => ({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    addListener: jest.fn(),
    removeListeners: jest.fn(),
    logEvent: jest.fn(),
  }),
}))

const takes = async ({ logEvent }: typeof sdk, name: string) => {
  try {
    await logEvent(name, {})
    return true
  } catch {
    return false
  }
}

afterEach(() => jest.restoreAllMocks())

test.each([
  ['purchase', true],
  ['googled', true],
  ['a'.repeat(40), true],
  ['a'.repeat(41), false],
  ['2nd_order', false],
  ['add-to-cart', false],
  ['google_search', false],
  ['firebase_search', false],
  ['ga_search', false],
  ['first_open', false],
  ['error', false],
])(
  'whether an event may be called "%s": %s, says the SDK, and so does its stand-in',
  async (name, isTaken) => {
    const complain = jest.spyOn(console, 'error').mockReturnValue()

    expect(await takes(sdk, name)).toBe(isTaken)
    expect(await takes(standIn, name)).toBe(isTaken)
    expect(complain).toHaveBeenCalledTimes(isTaken ? 0 : 1)
  },
)
