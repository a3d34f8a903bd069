export type WebCookies = {
  /** Empties the cookies of all web views. No installed library can do so on iOS, where their pages keep them. */
  clear(): void
}
