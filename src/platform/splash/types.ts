export type Splash = {
  /** Keeps the launch screen up until `hide`. Call it before the first draw. */
  hold(): void
  hide(): void
}
