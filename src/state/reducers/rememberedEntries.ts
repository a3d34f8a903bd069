/** An address or store in the customer's lists: from the account (`saved`), or used on this device. */
type RememberedEntry = {
  storeNo?: number
  lastUsed?: number
  saved?: boolean
  fromAccount?: string
  hidden?: boolean
}

export function byMostRecentlyUsed(a: RememberedEntry, b: RememberedEntry): number {
  return (b.lastUsed ?? 0) - (a.lastUsed ?? 0)
}

export function withoutAccountEntries<Entry extends RememberedEntry>(entries: Entry[]): Entry[] {
  return entries
    .filter(({ saved, fromAccount }) => !saved && !fromAccount)
    .map((entry) => ({ ...entry, hidden: false }))
}

/**
 * Puts the account's entries first, in place of those that it had before, and hides the device's own that they duplicate.
 * If there are more than the limit, those that were used last count.
 */
export function withAccountEntries<Entry extends RememberedEntry>(
  present: Entry[],
  fromAccount: Entry[],
  isSame: (one: Entry, other: Entry) => boolean,
  limit?: number,
): Entry[] {
  const recent = [...present].sort(byMostRecentlyUsed)
  const listed = fromAccount
    .map((entry) => {
      const known = recent.find((other) => isSame(entry, other))
      return { ...entry, storeNo: entry.storeNo ?? known?.storeNo, lastUsed: known?.lastUsed }
    })
    .sort(byMostRecentlyUsed)
    .slice(0, limit)
  return [
    ...listed,
    ...withoutAccountEntries(present).map((own) => ({
      ...own,
      hidden: listed.some((entry) => isSame(entry, own)),
    })),
  ]
}
