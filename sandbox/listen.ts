import { once } from 'node:events'
import { createServer, type Server } from 'node:http'
import { createServerAdapter } from '@whatwg-node/server'
import type { Sandbox } from './createSandbox'
import { ORIGINS } from './origins'
import { withPublicHost } from './withPublicHost'

function serve(sandbox: Sandbox, origin: string, host: string): Server {
  // A phone reaches the sandbox under another host name, so the port alone says which origin is meant.
  const adapter = createServerAdapter(async (request) => {
    const { pathname, search } = new URL(request.url)
    const { method, headers } = request
    const response = await sandbox.fetch(origin + pathname + search, {
      method,
      headers: [...headers],
      body: await request.text(),
    })
    return withPublicHost(response, host)
  })
  return createServer((request, response) => void adapter(request, response))
}

/** Serves the sandbox's origins over HTTP, on loopback unless told otherwise. Gives the function that stops it. */
export async function listen(sandbox: Sandbox, { host = 'localhost' }: { host?: string } = {}) {
  const servers: Server[] = []

  function close() {
    for (const server of servers) {
      server.close()
      server.closeAllConnections()
    }
  }

  try {
    for (const origin of Object.values(ORIGINS)) {
      const server = serve(sandbox, origin, host)
      await once(server.listen(Number(new URL(origin).port), host), 'listening')
      servers.push(server)
    }
  } catch (error) {
    close()
    throw error
  }
  return close
}
