import debounce from 'lodash/debounce'

/** Start-up waits for the texts, so a host that never answers has to count as unreachable. */
const LONGEST_SILENCE_MS = 10_000

/** The limits of the files that are on their way, in the order in which they were asked for. */
let limits: { (): void; cancel: () => void }[] = []

/**
 * A phone sends a few requests at a time and lets the others queue. So each answer gives more time to the files
 * that were asked for later, though not to earlier ones: those had their turn.
 */
export async function fetchTextFile(url: string) {
  const controller = new AbortController()
  const limit = debounce(() => controller.abort(), LONGEST_SILENCE_MS)
  limits.push(limit)
  limit()
  try {
    const response = await fetch(url, {
      mode: 'cors',
      credentials: 'omit',
      cache: 'no-cache',
      signal: controller.signal,
    })
    const data = await response.text()
    limits.slice(limits.indexOf(limit)).forEach((later) => later())
    return { status: response.status, data }
  } finally {
    limit.cancel()
    limits = limits.filter((other) => other !== limit)
  }
}
