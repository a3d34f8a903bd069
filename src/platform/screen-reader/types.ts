export type ScreenReader = {
  /** Speaks once whatever is being spoken has ended. Nothing happens while no screen reader is on. */
  say(text: string): void
}
