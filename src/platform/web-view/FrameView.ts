import * as v from 'valibot'
import { links } from '#/platform/links'
import { simulator } from '#/platform/simulator/simulator'
import { system } from '#/platform/system'
import { originOf } from './originOf'
import { FRAME_NAME, PAGE_SCRIPT } from './pageScript'
import type { NavigationState, WebViewHandle, WebViewProps, WebViewSource } from './types'

const url = v.string()
const pageEventSchema = v.object({
  webView: v.variant('type', [
    v.object({ type: v.picklist(['started', 'open-window']), url }),
    v.object({ type: v.literal('posting'), url: v.pipe(v.string(), v.url()) }),
    v.object({ type: v.picklist(['loaded', 'back', 'reload']) }),
    v.object({ type: v.literal('message'), data: v.string() }),
    v.object({ type: v.literal('moved'), url, state: v.optional(v.unknown()), replace: v.boolean() }),
    v.object({
      type: v.literal('request'),
      url,
      navigationType: v.picklist(['click', 'other']),
      replace: v.boolean(),
    }),
  ]),
})

type Entry = {
  url: string
  html?: string
  state?: unknown
  /** Entries that a page pushed share its frame, and going back between them loads nothing. */
  frame?: HTMLIFrameElement
}

/** `entries` ends with the page that is shown. */
type Load = { entries: Entry[]; navigationType: NavigationState['navigationType'] }

const BLANK = 'about:blank'

/** Long enough for a filter that refused an address to supply a corrected source instead. */
const REFUSED_REDIRECT_DELAY_MS = 250

const withoutFragment = (url: string) => url.replace(/#[^]*/, '')

/** Inline text has no origin that a message could be addressed to. */
const targetOf = (url: string) => (originOf(url) === 'null' ? '*' : originOf(url))

/** Scripts go after the doctype, which must come first to count. */
function withScripts(html: string, startScript: string): string {
  const scripts = `<script>${PAGE_SCRIPT}</script><script>${startScript.replace(/<\//g, '<\\/')}</script>`
  return html.replace(/^(\s*<!doctype[^>]*>)?/i, (doctype) => doctype + scripts)
}

/** A frame does not tell its status, so the page is asked for once more. 0 where the site does not tell either. */
async function statusOf(url: string): Promise<number | undefined> {
  const ask = (mode: RequestMode) => fetch(url, { mode, method: 'HEAD' }).catch(() => undefined)
  return ((await ask('cors')) ?? (await ask('no-cors')))?.status
}

/**
 * Plays the native web view with iframes. Every load gets a new one: that reloads for a mere change of fragment,
 * and leaves no entry in the tab's history.
 */
export class FrameView implements WebViewHandle {
  private shown: Load = { entries: [], navigationType: 'other' }
  private canGoForward = false
  private frame?: HTMLIFrameElement
  private pendingLoad?: number
  /** A load that has been reported but not begun. */
  private upcoming?: Load
  /** Where the frame was sent, until a page with our script has greeted us from there or from elsewhere. */
  private expectedUrl?: string
  private readonly stopWatching: () => void

  constructor(
    private readonly container: HTMLElement,
    private readonly props: () => WebViewProps,
    private readonly setFailed: (failed: boolean) => void,
  ) {
    window.addEventListener('message', this.receive)
    this.stopWatching = simulator.on('webContentEnded', () => {
      this.frame?.remove()
      this.props().onContentProcessEnd?.({ url: this.current.url })
      this.restart()
    })
  }

  show(source: WebViewSource) {
    if ('uri' in source) this.request(source.uri, 'other', source.uri === this.current.url)
    else this.load({ entries: [{ url: BLANK, html: source.html }], navigationType: 'other' })
  }

  injectJavaScript = (script: string) => this.command({ type: 'run', script }, this.props().trustedOrigin)

  postMessage = (data: string) =>
    this.command({ type: 'message', data, os: system.os }, this.props().trustedOrigin)

  reload = () => this.load({ entries: (this.upcoming ?? this.shown).entries, navigationType: 'reload' })

  stopLoading = () => {
    window.clearTimeout(this.pendingLoad)
    this.upcoming = undefined
  }

  goBack = () => {
    const back: Load = { entries: this.shown.entries.slice(0, -1), navigationType: 'backforward' }
    const previous = back.entries.at(-1)
    if (!previous) return
    this.canGoForward = true
    if (previous.frame !== this.frame) return this.load(back)
    this.shown = back
    this.command({ type: 'restore', url: previous.url, state: previous.state }, targetOf(previous.url))
    this.report(back, false)
  }

  dispose() {
    this.stopLoading()
    this.stopWatching()
    window.removeEventListener('message', this.receive)
    this.frame?.remove()
  }

  private get current(): Entry {
    return this.shown.entries.at(-1) ?? { url: BLANK }
  }

  /** Android puts a new view in the old one's place, and that one has no history. */
  private restart() {
    if (system.os !== 'android') return this.reload()
    this.canGoForward = false
    this.load({ entries: (this.upcoming ?? this.shown).entries.slice(-1), navigationType: 'reload' })
  }

  private entriesWith(entry: Entry, replace: boolean): Entry[] {
    if (!replace) this.canGoForward = false
    return [...(replace ? this.shown.entries.slice(0, -1) : this.shown.entries), entry]
  }

  private request(url: string, navigationType: Load['navigationType'], replace: boolean) {
    if (this.props().shouldLoad?.({ url }) === false) return
    this.load({ entries: this.entriesWith({ url }, replace), navigationType })
  }

  /** The old page stays for one more task, in which the app may stop the load that it has just heard of. */
  private load(load: Load) {
    this.stopLoading()
    this.upcoming = load
    this.pendingLoad = window.setTimeout(() => this.commit(load))
    this.report(load, true)
  }

  private commit(load: Load) {
    this.upcoming = undefined
    this.shown = load
    this.frame?.remove()
    this.setFailed(false)

    const entry = this.current
    this.expectedUrl = entry.html === undefined ? entry.url : undefined
    if (entry.html === undefined) {
      if (!/^https?:/.test(entry.url)) return this.fail(-10, 'net::ERR_UNKNOWN_URL_SCHEME')
      if (!simulator.state.online) return this.fail(-2, 'net::ERR_INTERNET_DISCONNECTED')
    }
    this.frame = entry.frame = this.createFrame(entry)
    this.container.append(this.frame)
  }

  private createFrame({ url, html }: Entry): HTMLIFrameElement {
    const { startScript = '', trustedOrigin, 'aria-label': label = 'Web page' } = this.props()
    const frame = document.createElement('iframe')
    frame.title = label
    frame.name = FRAME_NAME
    frame.style.cssText = 'position: absolute; width: 100%; height: 100%; border: 0; background: white'
    frame.addEventListener('load', () => void this.finishSilentPage(frame))
    if (html === undefined) {
      // A redirect would carry the fragment to any site; the trusted one gets it with its start script.
      frame.src = originOf(url) === trustedOrigin ? withoutFragment(url) : url
    } else {
      // Without this the text would run with the app's own origin.
      frame.setAttribute('sandbox', 'allow-scripts allow-forms')
      frame.srcdoc = withScripts(html, trustedOrigin ? '' : startScript)
    }
    return frame
  }

  /** A page that our script did not greet us from may be an outside one, a server's error or the browser's. */
  private async finishSilentPage(frame: HTMLIFrameElement) {
    const url = this.expectedUrl
    if (url === undefined) return
    const status = await statusOf(url)
    if (frame !== this.frame || !frame.isConnected || url !== this.expectedUrl) return
    if (status === undefined) return this.fail(-6, 'net::ERR_CONNECTION_REFUSED')
    if (status >= 400) {
      this.props().onHttpError?.({ url: this.current.url, domain: 'http', code: status, description: '' })
    }
    this.finish()
  }

  private finish() {
    this.props().onLoadEnd?.(this.current.url)
    this.report(this.shown, false)
  }

  /** Lets a page run if it is the one that the filter approved. Its word for its address counts only on its origin. */
  private greet(url: string, origin: string) {
    const { expectedUrl } = this
    if (originOf(url) !== origin) return
    this.expectedUrl = undefined
    if (expectedUrl === undefined || withoutFragment(url) !== withoutFragment(new URL(expectedUrl).href)) {
      this.shown = { ...this.shown, entries: this.shown.entries.slice(0, -1) }
      const inherited = url.includes('#') || !expectedUrl ? '' : new URL(expectedUrl).hash
      return this.followRedirect(url + inherited)
    }
    const { startScript, trustedOrigin = origin } = this.props()
    this.current.url = expectedUrl
    this.command(
      { type: 'start', address: expectedUrl, ...(origin === trustedOrigin && { startScript }) },
      origin,
    )
  }

  private fail(code: number, description: string) {
    this.setFailed(true)
    // Android ends every load before it says that one has failed.
    if (system.os === 'android') this.finish()
    this.props().onError?.({ url: this.current.url, domain: 'net', code, description })
    this.props().onLoadEnd?.(this.current.url)
  }

  private report({ entries, navigationType }: Load, loading: boolean) {
    this.props().onNavigationStateChange?.({
      url: entries.at(-1)?.url ?? BLANK,
      loading,
      canGoBack: entries.length > 1,
      canGoForward: this.canGoForward,
      navigationType,
    })
  }

  private command(command: object, targetOrigin = '*') {
    this.frame?.contentWindow?.postMessage({ webView: command }, targetOrigin)
  }

  private receive = ({ source, origin, data }: MessageEvent) => {
    if (!source || source !== this.frame?.contentWindow) return
    const event = v.is(pageEventSchema, data) ? data.webView : undefined
    switch (event?.type) {
      case 'message':
        return this.props().onMessage?.({ data: event.data, origin })
      case 'started':
        return this.greet(event.url, origin)
      case 'loaded':
        return this.finish()
      case 'posting':
        this.expectedUrl = event.url
        return
      case 'request':
        return this.request(event.url, event.navigationType, event.replace)
      case 'moved': {
        const entry = { ...this.current, url: event.url, state: event.state }
        this.shown = { entries: this.entriesWith(entry, event.replace), navigationType: 'other' }
        return this.report(this.shown, false)
      }
      case 'back':
        return this.goBack()
      case 'reload':
        return this.reload()
      case 'open-window':
        return this.openWindow(event.url)
    }
  }

  /** A phone keeps showing the page that it was on when a redirect is refused; here that page has to load again. */
  private followRedirect(url: string) {
    if (this.props().shouldLoad?.({ url }) !== false) {
      this.load({ entries: this.entriesWith({ url }, false), navigationType: 'other' })
    } else if (this.shown.entries.length > 0) {
      this.pendingLoad = window.setTimeout(() => this.commit(this.shown), REFUSED_REDIRECT_DELAY_MS)
    }
  }

  private openWindow(url: string) {
    const { onOpenWindow } = this.props()
    if (onOpenWindow) onOpenWindow(url)
    else if (system.os === 'ios') this.request(url, 'click', false)
    else void links.open(url)
  }
}
