import type { Page } from '@playwright/test'

const TOP_BAR_HEIGHT = 48

/** What is wrong with a screen at rest that gives the customer nothing to read or use. Bars do not count. */
export function emptinessOf(page: Page): Promise<'nothing but bars' | 'only a spinner' | undefined> {
  return page.evaluate((topBarHeight) => {
    function isInSight(element: Element) {
      const { left, right, top, bottom } = element.getBoundingClientRect()
      const [x, y] = [(left + right) / 2, (top + bottom) / 2]
      const front = document.elementFromPoint(x, y)
      const isInBar = y < topBarHeight || element.closest('[role="tab"]')
      return !isInBar && front && (element.contains(front) || front.contains(element))
    }
    const shows = (selector: string) => [...document.querySelectorAll(selector)].some(isInSight)

    if (shows('[tabindex="0"], a, button, input, iframe')) return undefined
    // A spinner may have a caption.
    if (shows('[role="progressbar"]')) return 'only a spinner'
    return shows('[dir], img') ? undefined : 'nothing but bars'
  }, TOP_BAR_HEIGHT)
}
