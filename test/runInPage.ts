import { runInNewContext } from 'node:vm'

/** A page's own script that reads whichever function of ours sets one of its globals. */
const SPY = `
Object.defineProperty(window, 'nativeAppPlatform', {
  set: function () { window.seen = String(arguments.callee.caller) },
})`

/** Runs one of the app's scripts in a pretend page at this address, and gives what the page was left with. */
export function runInPage(script: string | undefined, address: string, { isSpying = false } = {}) {
  const events: object[] = []
  const globals: Record<string, unknown> = {}
  const page = {
    location: new URL(address),
    dispatchEvent: (event: object) => events.push({ ...event }),
    postMessage: (data: string, targetOrigin: string) => events.push({ type: 'message', data, targetOrigin }),
  }
  function PageEvent(type: string, fields: object) {
    return { type, ...fields }
  }

  // Android's web view wraps a start script like this.
  runInNewContext(`${isSpying ? SPY : ''};(function() {\n${script ?? ''};\n})();`, {
    window: Object.setPrototypeOf(globals, page) as unknown,
    document: page,
    CustomEvent: PageEvent,
    MessageEvent: PageEvent,
  })
  return { globals: { ...globals }, events }
}
