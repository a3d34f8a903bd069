import { links } from '#/platform/links'

// The store lives exactly as long as one launch, so it stands for it.
const launchesRouted = new WeakSet<object>()

/**
 * The link that started the app, until the router has taken it. After an outage the navigation is mounted anew, and
 * the system still names that link, or on Android the latest one.
 */
export async function launchLink(store: object): Promise<string | null> {
  return launchesRouted.has(store) ? null : links.launchLink()
}

export function markLaunchAsRouted(store: object): void {
  launchesRouted.add(store)
}
