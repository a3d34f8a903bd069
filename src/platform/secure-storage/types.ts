/** The keychain or keystore. Keys may hold letters, digits, ".", "-" and "_". */
export type SecureStorage = {
  loadString(key: string): Promise<string | null>
  saveString(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}
