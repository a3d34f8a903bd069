/** Holds the current client of a service, for screens (through `subscribe`) and for plain code alike. */
export function createClientSlot<Client>(emptyClient: Client) {
  let client = emptyClient
  const listeners = new Set<() => void>()

  function set(next: Client) {
    client = next
    listeners.forEach((listener) => listener())
  }

  return {
    get: () => client,
    set,
    isFilled: () => client !== emptyClient,
    clear: () => set(emptyClient),
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}
