import { originOf } from '#/platform/web-view/originOf'

// Every script that the app runs in a page is built here. A value only ever enters one as a literal.

/** Older script engines end a line at the two separators that JSON leaves unescaped. */
const literal = (value: unknown) =>
  JSON.stringify(value ?? null)
    .replaceAll('\u2028', '\\u2028')
    .replaceAll('\u2029', '\\u2029')

/** The page itself is asked: by the time a script runs, the view may show another one than the app last heard of. */
const onlyOn = (site: string, statements: string) =>
  `if (window.location.origin === ${literal(originOf(site))}) { ${statements} }`

/**
 * Android runs a start script inside a function. Unless that is strict, a page can read its text, secrets included,
 * from a setter of its own that the script runs into. iOS fails a script whose last value it cannot hand back.
 */
const script = (...statements: string[]) => ["'use strict';", ...statements, 'true;'].join(' ')

const assignments = (globals: Record<string, unknown>) =>
  Object.entries(globals)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `window[${literal(name)}] = ${literal(value)};`)
    .join(' ')

/** Sets window globals, the secret ones only in the site's own pages. An undefined value is not set. */
export function globalsScript(
  site: string,
  globals: Record<string, unknown>,
  secrets: Record<string, unknown>,
): string {
  return script(assignments(globals), onlyOn(site, assignments(secrets)))
}

/** Raises a window event in a page of the site, and does nothing in any other. */
export function pageEventScript(site: string, name: string, detail: unknown): string {
  const event = `new CustomEvent(${literal(name)}, { detail: ${literal(detail)} })`
  return script(onlyOn(site, `window.dispatchEvent(${event});`))
}

/** Posts a text to the window of a page of the site, and to no other page. */
export function windowMessageScript(site: string, text: string): string {
  return script(onlyOn(site, `window.postMessage(${literal(text)}, ${literal(originOf(site))});`))
}

/** Rewrites the address of a page of the site without loading anything. */
export function replaceAddressScript(site: string, address: string): string {
  return script(onlyOn(site, `window.history.replaceState(window.history.state, "", ${literal(address)});`))
}

export function loginUpdateScript(site: string, nativeAppAuthToken: string): string {
  return pageEventScript(site, 'user-login-update', { nativeAppAuthToken })
}
