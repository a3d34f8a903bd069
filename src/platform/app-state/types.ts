export type AppStatus = 'active' | 'background' | 'inactive'

export type AppStateService = {
  current(): AppStatus
  /** Calls the listener at every change. Gives its remover. */
  subscribe(listener: (status: AppStatus) => void): () => void
}
