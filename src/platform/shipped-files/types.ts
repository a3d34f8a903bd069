/** Text files that are packed with the app but not bundled with its code. */
export type ShippedFiles = {
  /** Rejects when there is no such file. */
  read(name: string): Promise<string>
}
