import type { CountryConfigs } from './schema'

export type ConfigurationFile = {
  /** The market records shipped with the app. Rejects with an error that names whatever is wrong with them. */
  read(): Promise<CountryConfigs>
}
