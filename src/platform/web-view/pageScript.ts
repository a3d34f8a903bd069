/**
 * Makes a framed page behave as in a phone's web view, by exchanging messages with the window
 * around it. A page from an address is hidden and its inline scripts are held while it sends
 * `started`. Once `start` has arrived and the document is parsed, the address is restored, the
 * start script runs, the held scripts are put back in order and the page is shown; `loaded`
 * follows the window's load event. Other commands wait for `running`, so early ones are not lost.
 * Inline text starts itself. In a window of another name the script returns at once.
 */
export const FRAME_NAME = 'web-view'

/**
 * The page's half of the browser's web view; `FrameView` is the app's half. It must be a document's first script.
 *
 * Any page that a frame comes to show can read its name and its address, so neither carries a secret. The page is
 * held back instead, until the app has answered its greeting with the start script and the address's fragment.
 */
export const PAGE_SCRIPT = `(() => {
  if (window.name !== '${FRAME_NAME}') return

  const host = window.parent
  const send = (message) => host.postMessage({ webView: message }, '*')
  const run = (script) => (0, eval)(script)
  const once = (name) => new Promise((resolve) => addEventListener(name, resolve, { once: true }))

  // The parser lets observers run before each script, and skips one of an unknown type.
  const held = []
  const ownScript = document.currentScript
  const holder = new MutationObserver(() => {
    for (const script of document.querySelectorAll('script:not([type], [src])')) {
      if (script === ownScript) continue
      script.type = 'held'
      held.push(script)
    }
  })
  const { style } = document.documentElement
  let start
  const answer = new Promise((resolve) => (start = resolve))

  // Inline text comes from the app itself, with its start script already in it.
  const isInline = location.href === 'about:srcdoc'
  if (!isInline) {
    holder.observe(document, { childList: true, subtree: true })
    style.visibility = 'hidden'
  }

  const running = Promise.all([answer, once('DOMContentLoaded')]).then(([{ address, startScript = '' }]) => {
    holder.disconnect()
    if (address) replaceState(history.state, '', address)
    run(startScript)
    for (const script of held) {
      script.replaceWith(Object.assign(document.createElement('script'), { text: script.text }))
    }
    style.visibility = ''
  })
  Promise.all([running, once('load')]).then(() => send({ type: 'loaded' }))

  // Frames share the tab's history, so the page adds nothing to it and the app keeps the entries.
  const replaceState = history.replaceState.bind(history)
  for (const [method, replace] of [['pushState', false], ['replaceState', true]]) {
    history[method] = (state, title, url) => {
      replaceState(state, title, url)
      send({ type: 'moved', url: location.href, state, replace })
    }
  }
  history.back = () => send({ type: 'back' })

  window.open = (url) => {
    send({ type: 'open-window', url: new URL(url, location.href).href })
    return null
  }
  window.ReactNativeWebView = { postMessage: (data) => send({ type: 'message', data: String(data) }) }

  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]')
    if (!link || event.defaultPrevented || link.getAttribute('href').startsWith('#')) return
    event.preventDefault()
    if (link.target === '_blank') window.open(link.href)
    else send({ type: 'request', url: link.href, navigationType: 'click', replace: false })
  })

  window.navigation?.addEventListener('navigate', (event) => {
    const { url, sameDocument } = event.destination
    if (sameDocument || !event.cancelable) return
    if (event.formData) {
      // Only the browser can post a form. Android does not ask the filter about one either.
      send({ type: 'posting', url })
      return
    }
    event.preventDefault()
    if (event.navigationType === 'reload') send({ type: 'reload' })
    else send({ type: 'request', url, navigationType: 'other', replace: event.navigationType === 'replace' })
  })

  function obey(command) {
    if (command.type === 'run') run(command.script)
    if (command.type === 'message') {
      const target = command.os === 'ios' ? window : document
      target.dispatchEvent(new MessageEvent('message', { data: command.data }))
    }
    if (command.type === 'restore') {
      replaceState(command.state, '', command.url)
      dispatchEvent(new PopStateEvent('popstate', { state: command.state }))
    }
  }

  addEventListener('message', (event) => {
    const command = event.source === host && event.data?.webView
    if (!command) return
    event.stopImmediatePropagation()
    if (command.type === 'start') start(command)
    else running.then(() => obey(command))
  })

  if (isInline) start({})
  else send({ type: 'started', url: location.href })
})()`
