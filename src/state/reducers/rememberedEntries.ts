import isEqual from 'lodash/isEqual'
import pick from 'lodash/pick'
import sortBy from 'lodash/sortBy'

/** An address or store in the customer's lists: from the account (`saved`), or used on this device. */
type RememberedEntry = {
  lastUsed?: number
  saved?: boolean
  fromAccount?: string | boolean
  hidden?: boolean
}

export function byMostRecentlyUsed(a: RememberedEntry, b: RememberedEntry): number {
  return (b.lastUsed ?? 0) - (a.lastUsed ?? 0)
}

/** Also a copy that was made to order to it. */
export const isAccounts = ({ saved, fromAccount }: RememberedEntry) => Boolean(saved || fromAccount)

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
    .filter((entry) => !isAccounts(entry))
    .map((entry) => (entry.hidden ? { ...entry, hidden: false } : entry))
}

/**
 * Takes the account's entries as they are now. Those that stay keep their place and the time of their last use, and new
 * ones come last, unless they are known already: the first store stands in for the one that was picked last.
 */
export function renewAccountEntries<Entry extends RememberedEntry>(
  present: Entry[],
  fromAccount: Entry[],
  identity: keyof Entry,
): Entry[] {
  function placeOf(entry: Entry): number {
    const isTwin = (other: Entry) => other[identity] === entry[identity]
    const place = present.findIndex((other) => isTwin(other) && isAccounts(other) === isAccounts(entry))
    const known = place === -1 ? present.findIndex(isTwin) : place
    return known === -1 ? present.length : known
  }
  const current = fromAccount.map((entry) => ({
    ...entry,
    ...pick(present[placeOf(entry)], 'lastUsed', 'storeNo'),
  }))
  const renewed = sortBy(withAccountEntries(withoutAccountEntries(present), current, identity), placeOf)
  // Whoever watches the list would take another one for a change.
  return isEqual(renewed, present) ? present : renewed
}
