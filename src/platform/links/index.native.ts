import { clearInitialURL, getLinkingURL } from 'expo-linking'
import { Linking } from 'react-native'
import { system } from '#/platform/system'
import type { Links } from './types'

/** React Native names only a link that started the process, and a push's link is opened just after that. */
async function launchLinkOnIos() {
  const link = getLinkingURL()
  // The link may also be under way as an event. This answer queues behind it, so nobody hears of the link later.
  await Linking.getInitialURL()
  return link
}

export const links: Links = {
  launchLink: system.os === 'ios' ? launchLinkOnIos : async () => (await Linking.getInitialURL()) ?? null,
  forgetLaunchLink: clearInitialURL,
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url)
  },
  openSettings: () => Linking.openSettings(),
}
