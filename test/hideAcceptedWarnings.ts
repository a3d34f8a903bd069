const ACCEPTED = [
  // A half hands its pizza and its changes back through these two route parameters.
  /^Non-serializable values .*\n\n.* > params\.(onPizzaSelection|updatePortion) \(Function\)\n\n/,
  // The halves' and the account's navigators each share a name with their first screen.
  /^Found screens with the same name .*\n(\n(.* > )?(halfAndHalf|myAccountModal), .*\3 > \3,?)+\n\n/,
]

/** Hides React Navigation's warnings about what the app does on purpose, and no others. */
export function hideAcceptedWarnings() {
  const { warn } = console
  console.warn = (...parts: unknown[]) => {
    const [message] = parts
    if (typeof message !== 'string' || !ACCEPTED.some((pattern) => pattern.test(message))) warn(...parts)
  }
}
