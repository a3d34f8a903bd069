/*
 * Acts out the phone's links in a browser on the shared simulator. Its state gives the launch link
 * and the refused schemes, and its 'link' event brings links to the running app. Opened addresses
 * go into the simulator's activity record, and a person at the browser gets a dialog as well.
 */
import noop from 'lodash/noop'
import once from 'lodash/once'
import { showDialog } from '#/platform/simulator/dialogs'
import { simulator } from '#/platform/simulator/simulator'
import type { Links } from './types'

// Taken at the first call, not while loading: the window around the phone loads this file, too.
const takeLaunchLink = once(() => {
  const { launchLink } = simulator.state
  simulator.update({ launchLink: null })
  return launchLink
})

/**
 * Listens from loading on, so `launchLink` can answer with a link that came before anyone
 * subscribed.
 */
let newerLink: string | undefined
simulator.on('link', (link) => (newerLink = link))

const isHandled = (url: string) =>
  !simulator.state.unhandledSchemes.some((scheme) => url.startsWith(`${scheme}:`))

// A journey reads the simulator's record instead; a person needs to see that something happened.
const isDrivenByPerson = () => !navigator.webdriver

export const links: Links = {
  launchLink: () => Promise.resolve(newerLink ?? takeLaunchLink()),
  forgetLaunchLink: noop,
  subscribe: (listener) => simulator.on('link', listener),
  canOpen: (url) => Promise.resolve(isHandled(url)),
  open(url) {
    if (!isHandled(url)) return Promise.reject(new Error(`No app can open ${url}`))
    simulator.activity.openedUrls.push(url)
    if (isDrivenByPerson())
      showDialog({ title: 'Opened in another app', message: url, buttons: [{ text: 'OK' }] })
    return Promise.resolve()
  },
  openSettings() {
    simulator.activity.settingsOpened += 1
    if (isDrivenByPerson()) showSettings()
    return Promise.resolve()
  },
}

function showSettings() {
  simulator.emit('appState', 'background')
  const setPermissions = (answer: 'granted' | 'blocked') => {
    // The permissions change before 'active' goes out, so a check made on the app's return reads
    // the new answer.
    simulator.update({ locationPermission: answer, notificationPermission: answer })
    simulator.emit('appState', 'active')
  }
  showDialog({
    title: 'Settings',
    message: 'Location and notifications',
    buttons: [
      { text: 'Turn off', onPress: () => setPermissions('blocked') },
      { text: 'Turn on', onPress: () => setPermissions('granted') },
    ],
  })
}
