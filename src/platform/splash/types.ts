export type Splash = {
  /** Keeps the launch screen up until `hide`. Call it before the first draw. */
  hold(): void
  hide(): void
  /** Settles when it has been hidden and the first screen leaves the processor idle. */
  hidden: Promise<void>
}
