import { runInNewContext } from 'node:vm'

/** Runs one of the app's scripts in a pretend page at this address, and gives what the page was left with. */
export function runInPage(script: string | undefined, address: string) {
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

  runInNewContext(script ?? '', {
    window: Object.setPrototypeOf(globals, page) as unknown,
    document: page,
    CustomEvent: PageEvent,
    MessageEvent: PageEvent,
  })
  return { globals: { ...globals }, events }
}
