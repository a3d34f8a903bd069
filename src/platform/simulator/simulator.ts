/*
 * Holds the simulated phone: its state, a tally of what the app has asked of it, and one event
 * stream for each event name. The starting state is layered from factory values, local storage and
 * the page's address, the later winning. `update` changes that state in place, saves the patch and
 * only then emits `stateChanged`, so listeners read the new values.
 */
import { Subject } from 'rxjs'
import { DEVICE_STATE_KEY, type DeviceEvents, type DeviceState, type Simulator } from './types'

const FACTORY_STATE: DeviceState = {
  os: 'android',
  country: 'AU',
  language: 'en-AU',
  online: true,
  locationPermission: 'undetermined',
  notificationPermission: 'undetermined',
  position: { latitude: -27.4698, longitude: 153.0251 },
  launchLink: null,
  unhandledSchemes: [],
  reviewAvailable: true,
  allowsTracking: true,
  appVersion: '1.0.0',
  settings: {},
}

function savedState(): Partial<DeviceState> {
  return JSON.parse(localStorage.getItem(DEVICE_STATE_KEY) ?? '{}') as Partial<DeviceState>
}

/**
 * An absent parameter yields no key, so it cannot overwrite a saved value: `?os=ios` gives just `{
 * os: 'ios' }`.
 */
function stateFromAddress(): Partial<DeviceState> {
  const query = new URLSearchParams(window.location.search)
  const os = query.get('os')
  const country = query.get('country')
  const launchLink = query.get('link')
  return {
    ...((os === 'ios' || os === 'android') && { os }),
    ...(country !== null && { country }),
    ...(launchLink !== null && { launchLink }),
  }
}

/**
 * A plain Subject replays nothing, so a listener misses whatever was emitted before it subscribed.
 */
const events: { [Name in keyof DeviceEvents]: Subject<DeviceEvents[Name]> } = {
  back: new Subject(),
  appState: new Subject(),
  link: new Subject(),
  webContentEnded: new Subject(),
  stateChanged: new Subject(),
}

/** The phone that the browser build runs on. Journeys and the device frame work it through `window.simulator`. */
export const simulator: Simulator = {
  state: { ...FACTORY_STATE, ...savedState(), ...stateFromAddress() },
  activity: {
    openedUrls: [],
    inAppBrowserUrls: [],
    settingsOpened: 0,
    reviewRequests: 0,
    positionRequests: 0,
    exits: 0,
    badgeCount: null,
    clipboard: '',
  },
  update(patch) {
    Object.assign(simulator.state, patch)
    // Saves the patch over the earlier patches, not the whole state. After `?country=NZ`,
    // `update({ online: false })` adds only `online`, and the country lasts no longer than the
    // address.
    localStorage.setItem(DEVICE_STATE_KEY, JSON.stringify({ ...savedState(), ...patch }))
    simulator.emit('stateChanged', null)
  },
  emit: (name, payload) => events[name].next(payload),
  on(name, listener) {
    const subscription = events[name].subscribe(listener)
    return () => subscription.unsubscribe()
  },
}

window.simulator = simulator
