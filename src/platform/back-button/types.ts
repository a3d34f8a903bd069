export type BackButton = {
  /** The newest listener is asked first, and gives true when it has handled the press. Gives its remover. */
  subscribe(listener: () => boolean): () => void
  exitApp(): void
}
