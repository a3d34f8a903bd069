/** An address or store in the customer's lists: from the account (`saved`), or used on this device. */
type RememberedEntry = { lastUsed?: number; saved?: boolean; fromAccount?: boolean; hidden?: boolean }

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
  identity: keyof Entry,
  limit?: number,
): Entry[] {
  const recent = [...present].sort(byMostRecentlyUsed)
  const twinIn = (entries: Entry[], entry: Entry) =>
    entries.find((other) => other[identity] === entry[identity])
  const listed = fromAccount
    .map((entry) => ({ ...entry, lastUsed: twinIn(recent, entry)?.lastUsed }))
    .sort(byMostRecentlyUsed)
    .slice(0, limit)
  return [
    ...listed,
    ...withoutAccountEntries(present).map((own) => ({ ...own, hidden: twinIn(listed, own) !== undefined })),
  ]
}
