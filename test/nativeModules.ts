// In-memory doubles for the native modules, so that Jest runs the platform layer's phone side unchanged.
import { createHash, randomBytes, randomFillSync, randomUUID } from 'node:crypto'
import { createElement, useImperativeHandle, type Ref } from 'react'
import {
  AccessibilityInfo,
  Alert,
  AppState,
  BackHandler,
  Linking,
  Networking,
  Platform,
  View,
} from 'react-native'
import sandboxConfiguration from '#config/config.json'
import { NativeMap } from './nativeMap'
import { phone, phoneListeners } from './phone'

function double(moduleName: string, exports: object) {
  jest.doMock(moduleName, () => ({ __esModule: true, ...exports }))
}

function listen<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener)
  return { remove: () => void listeners.delete(listener) }
}

// React Native's own runtime provides it.
globalThis.requestIdleCallback = (run) => Number(setTimeout(run))

type PermissionName = 'locationPermission' | 'notificationPermission'

async function checkPermission(name: PermissionName) {
  return { granted: phone[name] === 'granted', canAskAgain: phone[name] !== 'blocked' }
}

function requestPermission(name: PermissionName) {
  if (phone[name] === 'undetermined') phone[name] = phone.permissionAnswer
  return checkPermission(name)
}

const isHandled = (url: string) => !phone.unhandledSchemes.some((scheme) => url.startsWith(`${scheme}:`))

Alert.alert = (title, message, buttons) =>
  void phone.alerts.push({ title, message, buttons: buttons?.map((button) => ({ text: '', ...button })) })

Object.assign(AccessibilityInfo, {
  announceForAccessibilityWithOptions: (text: string) => void phone.spoken.push(text),
})

// Nothing is laid out here, yet a popover or tooltip waits for its anchor to be measured.
Object.assign(View.prototype, {
  measure: (onMeasured: (...box: number[]) => void) => onMeasured(0, 0, 200, 40, 16, 100),
})

Object.assign(BackHandler, {
  addEventListener: (_: string, listener: () => boolean) => listen(phoneListeners.back, listener),
})

Object.defineProperty(AppState, 'currentState', { get: () => phone.appState, configurable: true })
Object.assign(AppState, {
  addEventListener: (_: string, listener: () => void) => listen(phoneListeners.appState, listener),
})

Object.assign(Linking, {
  addEventListener: (_: string, listener: () => void) => listen(phoneListeners.link, listener),
  // On iOS it names only what started the process, which a push's link never does.
  getInitialURL: async () => (Platform.OS === 'android' ? phone.launchLink : null),
  canOpenURL: async (url: string) => isHandled(url),
  async openURL(url: string) {
    if (!isHandled(url)) throw new Error(`Could not open URL '${url}': No Activity found`)
    phone.openedUrls.push(url)
  },
  openSettings: async () => void (phone.settingsOpened += 1),
})

Object.assign(Networking, { clearCookies: () => void (phone.cookiesCleared += 1) })

double('@react-native-async-storage/async-storage', {
  default: {
    getItem: async (key: string) => phone.storage.get(key) ?? null,
    setItem: async (key: string, value: string) => void phone.storage.set(key, value),
    removeItem: async (key: string) => void phone.storage.delete(key),
    getAllKeys: async () => [...phone.storage.keys()],
  },
})

double('expo-secure-store', {
  getItemAsync: async (key: string) => phone.keychain.get(key) ?? null,
  async setItemAsync(key: string, value: string) {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`"${key}" is not a valid keychain key`)
    phone.keychain.set(key, value)
  },
  deleteItemAsync: async (key: string) => void phone.keychain.delete(key),
})

const networkState = () => ({
  type: phone.online ? 'wifi' : 'none',
  isConnected: phone.online,
  isInternetReachable: phone.online,
})

double('@react-native-community/netinfo', {
  default: {
    fetch: async () => networkState(),
    addEventListener(listener: (state: object) => void) {
      listener(networkState())
      return listen(phoneListeners.network, () => listener(networkState())).remove
    },
  },
})

double('expo-file-system', {
  Paths: { bundle: 'asset:///' },
  File: class {
    text = async () => phone.configurationText ?? JSON.stringify(sandboxConfiguration)
  },
})

double('expo-crypto', {
  randomUUID,
  getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)),
  getRandomValues: (bytes: Uint8Array) => randomFillSync(bytes),
  CryptoDigestAlgorithm: { SHA256: 'sha256' },
  CryptoEncoding: { BASE64: 'base64' },
  digestStringAsync: async (name: string, text: string) => createHash(name).update(text).digest('base64'),
})

double('expo-application', {
  applicationId: 'example.vantaros.sandbox',
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
})
double('expo-device', {
  DeviceType: { PHONE: 1, TABLET: 2 },
  deviceType: 1,
  modelName: 'Test phone',
  osVersion: '15',
})
double('expo-cellular', {
  getCarrierNameAsync: async () => 'Test Mobile',
  getIsoCountryCodeAsync: async () => null,
})
double('expo-network', { getIpAddressAsync: async () => '127.0.0.1' })
double('expo-localization', {
  getLocales: () => [{ languageTag: phone.language, regionCode: phone.country }],
  getCalendars: () => [{ timeZone: process.env.TZ }],
})

double('expo-linking', {
  getLinkingURL: () => phone.launchLink,
  clearInitialURL: () => void (Platform.OS === 'ios' && (phone.launchLink = null)),
})

double('expo-location', {
  Accuracy: { Balanced: 3, High: 4 },
  hasServicesEnabledAsync: async () => true,
  getForegroundPermissionsAsync: () => checkPermission('locationPermission'),
  requestForegroundPermissionsAsync: () => requestPermission('locationPermission'),
  getCurrentPositionAsync: () =>
    new Promise((resolve) => phone.position && resolve({ coords: phone.position })),
})

double('expo-notifications', {
  getPermissionsAsync: () => checkPermission('notificationPermission'),
  requestPermissionsAsync: () => requestPermission('notificationPermission'),
  setBadgeCountAsync: async (count: number) => void (phone.badgeCount = count),
})

double('expo-tracking-transparency', {
  requestTrackingPermissionsAsync: async () => ({ granted: phone.permissionAnswer === 'granted' }),
})

double('expo-clipboard', { setStringAsync: async (text: string) => void (phone.clipboard = text) })
double('expo-font', { useFonts: () => [true, null] })
double('expo-splash-screen', { setOptions: jest.fn(), preventAutoHideAsync: jest.fn(), hide: jest.fn() })
const videoPlayer = { play: jest.fn(), pause: jest.fn(), addListener: () => ({ remove: jest.fn() }) }
double('expo-video', { useVideoPlayer: () => videoPlayer, VideoView: View })
double('expo-store-review', {
  isAvailableAsync: async () => true,
  requestReview: async () => void (phone.reviewRequests += 1),
})
double('expo-web-browser', {
  WebBrowserPresentationStyle: {},
  getCustomTabsSupportingBrowsersAsync: async () => ({ servicePackages: ['example.browser'] }),
  openBrowserAsync: async (url: string) => void phone.inAppBrowserUrls.push(url),
  async openAuthSessionAsync(pageUrl: string) {
    phone.inAppBrowserUrls.push(pageUrl)
    const url = await phone.browserSession(pageUrl)
    return url === null ? { type: 'cancel' } : { type: 'success', url }
  },
})

jest.doMock(
  'react-native-safe-area-context',
  () => jest.requireActual<{ default: object }>('react-native-safe-area-context/jest/mock').default,
)

const WEB_VIEW_COMMANDS = ['injectJavaScript', 'postMessage', 'reload', 'stopLoading', 'goBack']

double('react-native-webview', {
  WebView: function WebView({ ref, ...props }: { ref: Ref<object> }) {
    useImperativeHandle(ref, () =>
      Object.fromEntries(
        WEB_VIEW_COMMANDS.map((name) => [
          name,
          (...text: [string?]) => phone.webViewCommands.push([name, ...text]),
        ]),
      ),
    )
    return createElement(View, props)
  },
})

// A recycling list draws only what fits its measured size: give it a phone's screen and rows of a card's height.
jest.doMock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => () => ({ x: 0, y: 0, width: 390, height })
  return {
    ...jest.requireActual<object>('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(844),
    measureFirstChildLayout: box(0),
    measureItemLayout: box(200),
  }
})

double('react-native-maps', { default: NativeMap, Marker: View, PROVIDER_GOOGLE: 'google' })
