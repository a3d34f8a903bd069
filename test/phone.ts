import type { AlertButton } from '#/platform/alerts/types'
import type { AppStatus } from '#/platform/app-state/types'

type Permission = 'undetermined' | 'granted' | 'blocked'

function factoryState() {
  return {
    storage: new Map<string, string>(),
    keychain: new Map<string, string>(),
    /** Replaces the sandbox's config.json; text that is not JSON makes it unreadable. */
    configurationText: undefined as string | undefined,
    country: 'AU' as string | null,
    language: 'en-AU',
    online: true,
    appState: 'active' as AppStatus,
    launchLink: null as string | null,
    unhandledSchemes: [] as string[],
    locationPermission: 'undetermined' as Permission,
    notificationPermission: 'undetermined' as Permission,
    /** What the customer answers when the system asks for a permission. */
    permissionAnswer: 'granted' as Permission,
    /** Null: no fix ever arrives. */
    position: { latitude: -27.4698, longitude: 153.0251 } as { latitude: number; longitude: number } | null,
    /** Plays the customer on the identity provider's page: gives the address it ends on, or null to close it. */
    browserSession: async (_pageUrl: string): Promise<string | null> => null,

    alerts: [] as { title: string; message?: string; buttons?: AlertButton[] }[],
    /** What a screen reader was asked to say. */
    spoken: [] as string[],
    openedUrls: [] as string[],
    inAppBrowserUrls: [] as string[],
    settingsOpened: 0,
    /** How often the app has emptied the web views' cookies. */
    cookiesCleared: 0,
    reviewRequests: 0,
    badgeCount: null as number | null,
    clipboard: '',
    /** What the app told its web views to do, such as ['injectJavaScript', script]. */
    webViewCommands: [] as [command: string, text?: string][],
  }
}

export const phoneListeners = {
  back: new Set<() => boolean | null | undefined>(),
  appState: new Set<(status: AppStatus) => void>(),
  link: new Set<(event: { url: string }) => void>(),
  network: new Set<() => void>(),
}

/** The phone under Jest: set its state, raise its events (inside `act`), and read what the app did to it. */
export const phone = {
  ...factoryState(),

  reset() {
    Object.assign(phone, factoryState())
  },
  /** Gives whether the app handled the press. */
  pressBack: () => [...phoneListeners.back].reverse().some((listener) => listener()),
  openLink(url: string) {
    phone.launchLink = url
    for (const listener of [...phoneListeners.link]) listener({ url })
  },
  setAppState(status: AppStatus) {
    phone.appState = status
    for (const listener of [...phoneListeners.appState]) listener(status)
  },
  setOnline(online: boolean) {
    phone.online = online
    for (const listener of [...phoneListeners.network]) listener()
  },
  /** Presses a button of the latest alert. */
  answerAlert(text: string) {
    const button = phone.alerts.at(-1)?.buttons?.find((candidate) => candidate.text === text)
    if (!button) throw new Error(`The latest alert has no button "${text}"`)
    button.onPress?.()
  },
}
