import { links } from '#/platform/links'

const INTENT = /^intent:(?<target>[^#]*)#Intent;(?<fields>.*);end;?$/

// A page chooses the intent, so it must not reach the app's own files or run a script.
const PRIVATE_SCHEMES = ['file', 'content', 'javascript', 'data', 'intent']

/** What to try for an "intent://" address, best first: its app, its fallback page, the app's store listing. */
function intentTargets(url: string): string[] {
  const { target = '', fields = '' } = INTENT.exec(url)?.groups ?? {}
  const intent = new URLSearchParams(fields.replaceAll('&', '%26').replaceAll(';', '&'))
  const scheme = intent.get('scheme')?.toLowerCase()
  const fallback = intent.get('S.browser_fallback_url')
  const app = intent.get('package')
  return [
    ...(scheme && /^[a-z][a-z\d.+-]*$/.test(scheme) && !PRIVATE_SCHEMES.includes(scheme)
      ? [`${scheme}:${target}`]
      : []),
    ...(fallback && /^https?:\/\//.test(fallback) ? [fallback] : []),
    ...(app ? [`market://details?id=${encodeURIComponent(app)}`] : []),
  ]
}

/** Opens an Android "intent://" address as a browser would. Gives whether anything took it. */
export async function openIntent(url: string): Promise<boolean> {
  for (const target of intentTargets(url)) {
    const opened = await links.open(target).then(
      () => true,
      () => false,
    )
    if (opened) return true
  }
  return false
}
