import type { ReactNode } from 'react'

export const ROOT_HOST = 'root'

/** `depth` counts the dialog windows that the host lies in. */
type Host = { id: string; name: string; depth: number }

/** With a `hostId` the content is tied to that host; without, it follows the frontmost host of its name. */
type Entry = { id: string; hostName: string; hostId?: string; content: ReactNode }

type PortalState = { hosts: Host[]; entries: Entry[] }

export type PortalStore = ReturnType<typeof createPortalStore>

/** Kept outside React state so that sending content redraws the hosts alone, not the app below the provider. */
export function createPortalStore() {
  let state: PortalState = { hosts: [], entries: [] }
  const listeners = new Set<() => void>()

  function update(change: Partial<PortalState>) {
    state = { ...state, ...change }
    listeners.forEach((listener) => listener())
  }

  return {
    getState: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    addHost: (host: Host) => update({ hosts: [...state.hosts, host] }),
    removeHost: (id: string) => update({ hosts: state.hosts.filter((host) => host.id !== id) }),
    setEntry: (entry: Entry) => {
      const index = state.entries.findIndex(({ id }) => id === entry.id)
      const entries = [...state.entries]
      entries[index === -1 ? entries.length : index] = entry
      update({ entries })
    },
    removeEntry: (id: string) => update({ entries: state.entries.filter((entry) => entry.id !== id) }),
  }
}

function frontmostHost(hosts: Host[], name: string): Host | undefined {
  return hosts
    .filter((host) => host.name === name)
    .reduce<Host | undefined>((front, host) => (front && front.depth > host.depth ? front : host), undefined)
}

export function entriesOfHost({ hosts, entries }: PortalState, hostId: string): Entry[] {
  return entries.filter((entry) => (entry.hostId ?? frontmostHost(hosts, entry.hostName)?.id) === hostId)
}
