export type NetworkState = {
  /** "wifi", "cellular", "none", "unknown" and so on. */
  type: string
  /** Null until the device knows. */
  isConnected: boolean | null
  isInternetReachable: boolean | null
}

export type Reachability = {
  current(): Promise<NetworkState>
  /** Calls the listener with the present state, then at every change. Gives its remover. */
  subscribe(listener: (state: NetworkState) => void): () => void
}
