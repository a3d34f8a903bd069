import type { Page } from '@playwright/test'

export type Control = { x: number; y: number; name: string; isField: boolean; isInOrderPill: boolean }

/** The middle of every control and web view that a finger can reach. A web view is named by its test id. */
export function reachableControls(page: Page): Promise<Control[]> {
  return page.evaluate(() =>
    [...document.querySelectorAll('[tabindex="0"], button, input, iframe')].flatMap((control) => {
      const { left, top, width, height } = control.getBoundingClientRect()
      const [x, y] = [left + width / 2, top + height / 2]
      const name = control.matches('iframe')
        ? control.closest('[data-testid]')?.getAttribute('data-testid')
        : (control.ariaLabel ?? control.textContent)
      const isInOrderPill = control.closest('[data-testid="order-detail-pill"]') !== null
      return control.contains(document.elementFromPoint(x, y))
        ? [{ x, y, name: name ?? '', isField: control.matches('input'), isInOrderPill }]
        : []
    }),
  )
}
