import { links } from '#/platform/links'

// The store lives exactly as long as one launch, so it can stand for the launch.
const launchesRouted = new WeakSet<object>()

export const isLaunchRouted = (store: object) => launchesRouted.has(store)

/**
 * The link that started the app, until the router has taken it. After an outage the navigation is mounted anew, and
 * the system still names that link, or the latest one.
 */
export async function launchLink(store: object): Promise<string | null> {
  return isLaunchRouted(store) ? null : links.launchLink().catch(() => null)
}

/** To be called for each later link, too: iOS may start the screens anew in the same process, and name that link again. */
export function markLaunchAsRouted(store: object): void {
  launchesRouted.add(store)
  links.forgetLaunchLink()
}
