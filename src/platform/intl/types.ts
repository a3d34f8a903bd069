/** The `Intl` facilities that prices, dates and texts are formatted with. */
export type IntlSupport = {
  /** Has what the runtime lacks installed at its first use. Call it before anything formats. */
  installIntl: () => void
  /** Gets ahead of that use in idle moments, so that no tap waits for it. Call it once a screen is showing. */
  prepareIntl: () => void
  /** Makes a culture ("en-AU") ready for numbers, plurals and dates. */
  loadCulture: (culture: string) => void
  /** Makes `Intl.DisplayNames` ready to speak a language. */
  loadLanguageNames: (language: string) => void
}
