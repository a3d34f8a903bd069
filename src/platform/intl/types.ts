/** The `Intl` facilities that prices, dates and texts are formatted with. */
export interface IntlSupport {
  /** Installs what the runtime lacks. Call it before anything formats. */
  installIntl: () => void
  /** Makes a culture ("en-AU") ready for numbers, plurals and dates. */
  loadCulture: (culture: string) => void
  /** Makes `Intl.DisplayNames` ready to speak a language. */
  loadLanguageNames: (language: string) => void
}
