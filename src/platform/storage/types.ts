/** Key-value storage on the device. A missing key reads as null; a failing device rejects. */
export type DeviceStorage = {
  loadString(key: string): Promise<string | null>
  saveString(key: string, value: string): Promise<void>
  /** The JSON value under a key; null when it is missing or damaged. */
  load(key: string): Promise<unknown>
  save(key: string, value: unknown): Promise<void>
  remove(key: string): Promise<void>
  keys(): Promise<readonly string[]>
}
