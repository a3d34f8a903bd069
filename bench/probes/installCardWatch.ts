/** The little that we read of React's own record of a component. */
type Fiber = {
  flags: number
  child: Fiber | null
  sibling: Fiber | null
  alternate: Fiber | null
  stateNode: unknown
}

declare global {
  // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface merges
  interface Window {
    cards: {
      /** How many card elements have been created. */
      mounted: number
      /** The names of the products that have had a card. */
      shown: Set<string>
      /** The names of the cards in which any component has run. */
      redrawn: Set<string>
    }
  }
}

/** Runs in the page, before React: it takes the place of React's developer tools, which hear of every commit. */
export function installCardWatch() {
  const SUFFIX = '.menuCard'
  const CARD = `[data-testid$="${SUFFIX}"]`
  const PERFORMED_WORK = 1

  const known = new WeakSet<Element>()
  const nameOf = (card: Element) => card.getAttribute('data-testid')?.replace(SUFFIX, '') ?? ''

  function elementOf(fiber: Fiber | null): Element | undefined {
    if (!fiber) return undefined
    return fiber.stateNode instanceof Element ? fiber.stateNode : elementOf(fiber.child)
  }

  function noteRedraws(fiber: Fiber, enclosingCard?: Element | null) {
    const card = enclosingCard ?? elementOf(fiber)?.closest(CARD)
    if (card && fiber.flags & PERFORMED_WORK) window.cards.redrawn.add(nameOf(card))
    // React shares the children that it skipped with the previous tree.
    if (fiber.child === fiber.alternate?.child) return
    for (let child = fiber.child; child; child = child.sibling) noteRedraws(child, card)
  }

  function noteMounts() {
    for (const card of document.querySelectorAll(CARD)) {
      if (!known.has(card)) window.cards.mounted += 1
      known.add(card)
      window.cards.shown.add(nameOf(card))
    }
  }

  window.cards = { mounted: 0, shown: new Set(), redrawn: new Set() }
  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot(_renderer: number, root: { current: Fiber }) {
        noteRedraws(root.current)
        noteMounts()
      },
    },
  })
}
