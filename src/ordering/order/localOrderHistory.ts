/** An order placed on this device; `createdOn` is in milliseconds since the epoch. */
export type LocalOrderHistoryEntry = { orderId: string; createdOn: number }

const LocalOrderHistoryTtlInMilliseconds = 30 * 24 * 60 * 60 * 1000

/** The entries younger than 30 days. */
export function getRecentOrders(history: readonly LocalOrderHistoryEntry[]): LocalOrderHistoryEntry[] {
  const limit = Date.now() - LocalOrderHistoryTtlInMilliseconds
  return history.filter(({ createdOn }) => createdOn > limit)
}

export function addOrderToLocalHistory(
  history: LocalOrderHistoryEntry[],
  entry: LocalOrderHistoryEntry,
): LocalOrderHistoryEntry[] {
  return history.some(({ orderId }) => orderId === entry.orderId)
    ? history
    : [...getRecentOrders(history), entry]
}
