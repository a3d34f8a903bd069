/**
 * The page's half of the browser's web view; `FrameView` is the app's half. It must be a document's first script.
 *
 * The frame's name carries the start script and the address that the load filter approved. A name can be read
 * without waiting, so the start script runs before the parser reaches anything of the page's own.
 */
export const PAGE_SCRIPT = `(() => {
  if (!window.name.startsWith('{"webView"')) return
  const setup = JSON.parse(window.name).webView
  window.name = ''

  const host = window.parent
  const send = (message) => host.postMessage({ webView: message }, '*')
  const run = (script) => (0, eval)(script)
  const withoutFragment = (url) => url.split('#')[0]

  // A redirect brought us here: hold the page back until the filter has seen this address too.
  if (setup.url && withoutFragment(location.href) !== withoutFragment(setup.url)) {
    send({ type: 'redirected', url: location.href })
    window.stop()
    return
  }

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
      window.name = JSON.stringify({ webView: { ...setup, url } })
      return
    }
    event.preventDefault()
    if (event.navigationType === 'reload') send({ type: 'reload' })
    else send({ type: 'request', url, navigationType: 'other', replace: event.navigationType === 'replace' })
  })

  addEventListener('message', (event) => {
    const command = event.source === host && event.data?.webView
    if (!command) return
    event.stopImmediatePropagation()
    if (command.type === 'run') run(command.script)
    if (command.type === 'message') {
      const target = setup.os === 'ios' ? window : document
      target.dispatchEvent(new MessageEvent('message', { data: command.data }))
    }
    if (command.type === 'restore') {
      replaceState(command.state, '', command.url)
      dispatchEvent(new PopStateEvent('popstate', { state: command.state }))
    }
  })

  send({ type: 'started', url: setup.url ? location.href : 'about:blank' })
  run(setup.startScript)
})()`
