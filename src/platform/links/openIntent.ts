import { intentLauncher } from '#/platform/intent-launcher'
import { links } from '#/platform/links'

const INTENT = /^intent:(?<target>[^#]*)#Intent;(?<fields>.*);end;?$/

// A page chooses the intent, so it must not reach the app's own files or run a script.
const PRIVATE_SCHEMES = ['file', 'content', 'javascript', 'data', 'intent']

/** What an "intent://" address leads to: its app, else its fallback page, else the app's store listing. */
function readIntent(url: string) {
  const { target = '', fields = '' } = INTENT.exec(url)?.groups ?? {}
  const intent = new URLSearchParams(fields.replaceAll('&', '%26').replaceAll(';', '&'))
  const scheme = intent.get('scheme')?.toLowerCase()
  const fallback = intent.get('S.browser_fallback_url')
  const app = intent.get('package')
  const isPrivate =
    scheme !== undefined && (PRIVATE_SCHEMES.includes(scheme) || !/^[a-z][a-z\d.+-]*$/.test(scheme))
  return {
    isPrivate,
    appLink: scheme && `${scheme}:${target}`,
    fallbacks: [
      ...(fallback && /^https?:\/\//.test(fallback) ? [fallback] : []),
      ...(app ? [`market://details?id=${encodeURIComponent(app)}`] : []),
    ],
  }
}

const tryLink = (url: string) =>
  links.open(url).then(
    () => true,
    () => false,
  )

/** Only the launcher carries an intent's package and extras; without it, the plain link is the nearest thing. */
async function openApp(url: string, appLink: string | undefined): Promise<boolean> {
  if (intentLauncher) return intentLauncher.open(url)
  return appLink ? tryLink(appLink) : false
}

/** Opens an Android "intent://" address as a browser would. Gives whether anything took it. */
export async function openIntent(url: string): Promise<boolean> {
  const { isPrivate, appLink, fallbacks } = readIntent(url)
  if (!isPrivate && (await openApp(url, appLink))) return true
  for (const fallback of fallbacks) {
    if (await tryLink(fallback)) return true
  }
  return false
}
