/** An element that matches `selector` and has `text`, while nothing matches `without`. */
export type Sight = { selector: string; text?: string; without?: string }

declare global {
  // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface merges
  interface Window {
    sight: {
      shows(sight: Sight): boolean
      /** Resolves with the page's age in milliseconds, once a frame with the sight has been painted. */
      painted(sight: Sight): Promise<number>
      stillness(): Promise<void>
    }
  }
}

/** Runs in the page. It waits on changes to the document, which costs the page far less than polling would. */
export function installSight() {
  const STILL_MS = 150
  const GIVE_UP_MS = 30_000
  const EVERY_CHANGE = { subtree: true, childList: true, characterData: true, attributes: true }

  function shows({ selector, text, without }: Sight) {
    if (without && document.querySelector(without)) return false
    return [...document.querySelectorAll(selector)].some(({ textContent }) => !text || textContent === text)
  }

  /** Calls `check` now and after every change, until it calls `finish`. */
  function watch(failure: string, check: (finish: () => void) => void) {
    return new Promise<void>((resolve, reject) => {
      const deadline = setTimeout(() => reject(new Error(failure)), GIVE_UP_MS)
      const observer = new MutationObserver(() => check(finish))
      function finish() {
        clearTimeout(deadline)
        observer.disconnect()
        resolve()
      }
      observer.observe(document, EVERY_CHANGE)
      check(finish)
    })
  }

  async function painted(sight: Sight) {
    await watch(`Never saw ${JSON.stringify(sight)}`, (finish) => shows(sight) && finish())
    // A task queued from a frame's callback runs after that frame's paint.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
    return performance.now()
  }

  function stillness() {
    let timer: number | undefined
    return watch('The page never stopped changing', (finish) => {
      clearTimeout(timer)
      timer = window.setTimeout(finish, STILL_MS)
    })
  }

  window.sight = { shows, painted, stillness }
}
