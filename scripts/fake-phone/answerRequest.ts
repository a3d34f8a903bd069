import mapValues from 'lodash/mapValues'
import type { Sandbox } from '../../sandbox/createSandbox'
import { withExampleValues } from '../phones/writeDummyConfiguration'
import type { Answer, PhoneRequest } from './protocol'

const FLAG_STREAM = 'https://clientstream.launchdarkly.com/'

/** Whether the request is for something that the sandbox plays: the chain's servers and the map services. */
export const isForSandbox = ({ url }: PhoneRequest) => withExampleValues(url).startsWith('http://localhost:')

/** Nothing leaves the machine. Of the vendors only the flag service must say something: a first launch waits for it. */
export async function answerRequest(sandbox: Sandbox, request: PhoneRequest): Promise<Answer> {
  const { url, ...init } = request
  if (isForSandbox(request)) {
    const response = await sandbox.fetch(withExampleValues(url), init)
    return { status: response.status, headers: [...response.headers], body: await response.text() }
  }
  if (!url.startsWith(FLAG_STREAM)) return { status: 200, headers: [], body: '{}' }

  const flags = mapValues(sandbox.state.flags, (value) => ({ value, version: 1, variation: 0 }))
  return { status: 200, headers: [], body: `event: put\ndata: ${JSON.stringify(flags)}\n\n`, staysOpen: true }
}
