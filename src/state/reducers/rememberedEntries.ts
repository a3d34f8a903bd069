/** An address or store in the customer's lists: from the account (`saved`), or used on this device. */
type RememberedEntry = { lastUsed?: number; saved?: boolean; fromAccount?: boolean; hidden?: boolean }

export function byMostRecentlyUsed(a: RememberedEntry, b: RememberedEntry): number {
  return (b.lastUsed ?? 0) - (a.lastUsed ?? 0)
}

/** Puts the account's entries first and hides the present ones that they duplicate. */
export function withAccountEntries<Entry extends RememberedEntry>(
  present: Entry[],
  fromAccount: Entry[],
  identity: keyof Entry,
): Entry[] {
  const superseded = new Set(fromAccount.map((entry) => entry[identity]))
  return [
    ...fromAccount,
    ...present.map((entry) => (superseded.has(entry[identity]) ? { ...entry, hidden: true } : entry)),
  ]
}

export function withoutAccountEntries<Entry extends RememberedEntry>(entries: Entry[]): Entry[] {
  return entries
    .filter(({ saved, fromAccount }) => !saved && !fromAccount)
    .map((entry) => ({ ...entry, hidden: false }))
}
