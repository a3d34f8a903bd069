/** The host's translation function. `values` holds the placeholders' values and may hold a `defaultValue`. */
export type Translate = (key: string, values?: Record<string, string>) => string
