import { getFlagSession } from './flagSession'

/** Records a custom event, with an optional number, for the flag service's experiments. */
export function trackFeatureEvent(name: string, value?: number): void {
  try {
    getFlagSession().client.track(name, value)
  } catch {
    // A lost experiment event must never break what the customer is doing.
  }
}
