import { once } from 'node:events'
import {
  createServer,
  request as forward,
  type IncomingMessage,
  type RequestListener,
  type ServerResponse,
} from 'node:http'
import type { AddressInfo } from 'node:net'
import { buffer } from 'node:stream/consumers'
import type { Sandbox } from '../../sandbox/createSandbox'
import { originOf, PAGES, type Page } from '../../scripts/browser/pages'
import { servePage } from '../../scripts/browser/servePage'

/** With E2E_DEV_SERVER set, pages come from that running bundler instead of their exports. */
function pageListener(page: Page): RequestListener {
  const devServer = process.env.E2E_DEV_SERVER
  if (!devServer) return servePage(page)
  return (request, response) => {
    forward(`${devServer}${request.url}`, { headers: request.headers }, (answer) =>
      answer.pipe(response.writeHead(answer.statusCode ?? 502, answer.headers)),
    )
      .on('error', () => response.destroy())
      .end()
  }
}

const PAGE_LISTENERS = new Map(Object.values(PAGES).map((page) => [originOf(page), pageListener(page)]))

async function askSandbox(sandbox: Sandbox, url: URL, request: IncomingMessage, response: ServerResponse) {
  const body = await buffer(request)
  const answer = await sandbox.fetch(url.href, {
    method: request.method,
    headers: Object.entries(request.headers).map(([name, value]): [string, string] => [name, String(value)]),
    body: body.length > 0 ? body : undefined,
  })
  const content = Buffer.from(await answer.arrayBuffer())
  answer.headers.forEach((value, name) => response.appendHeader(name, value))
  // A kept-alive connection would make the browser silently re-send a request that the sandbox drops.
  response.writeHead(answer.status, { connection: 'close' }).end(content)
}

/**
 * Everything that a journey's browser asks for passes through a proxy of its own. The app keeps its usual
 * addresses, yet each journey talks to its own sandbox and nothing can leave the machine.
 */
export async function startProxy(sandbox: Sandbox) {
  const server = createServer((request, response) => {
    const url = new URL(request.url ?? '/', 'http://invalid')
    const listener = PAGE_LISTENERS.get(url.origin)
    if (listener) {
      request.url = url.pathname + url.search
      listener(request, response)
    } else {
      askSandbox(sandbox, url, request, response).catch(() => response.destroy())
    }
  })
  await once(server.listen(0, '127.0.0.1'), 'listening')

  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    stop() {
      server.close()
      server.closeAllConnections()
    },
  }
}
