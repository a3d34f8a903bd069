export type IntentLauncher = {
  /** Starts the browsable activity that an "intent://" address describes. Gives whether there was one. */
  open(url: string): Promise<boolean>
}
