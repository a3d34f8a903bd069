import type { Answer, PhoneRequest } from '../protocol'
import { ask, elapsed } from './clock'
import { device } from './host'

/** For each host, the times at which its requests are answered, in order. */
const answerTimes = new Map<string | undefined, number[]>()

/** A request takes one round trip, once one of the host's connections is free. */
export function send(request: PhoneRequest): Promise<Answer> {
  const [, , server] = request.url.split('/')
  const times = answerTimes.get(server) ?? []
  const answeredAt = Math.max(times.at(-device.requestsPerHost) ?? 0, elapsed()) + device.roundTripMs
  answerTimes.set(server, [...times, answeredAt])
  return ask({ request }, answeredAt - elapsed())
}
