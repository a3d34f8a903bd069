type Timer = Parameters<typeof clearTimeout>[0]

/**
 * A retry or a debounce that outlives its test file would fire in the next file that the worker runs, and
 * fail whichever test is under way there.
 */
export function stopTimersAtTheEnd() {
  const timers = new Set<Timer>()
  const stop = clearTimeout
  let hasEnded = false

  for (const name of ['setTimeout', 'setInterval'] as const) {
    const start: (run: () => void, delay?: number) => Timer = globalThis[name]
    const startAndTrack = (...parameters: Parameters<typeof start>) => {
      const timer = start(...parameters)
      if (hasEnded) stop(timer)
      else timers.add(timer)
      return timer
    }
    Object.assign(globalThis, { [name]: startAndTrack })
  }

  afterAll(() => {
    hasEnded = true
    timers.forEach((timer) => stop(timer))
  })
}
