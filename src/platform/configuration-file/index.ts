import { parseCountryConfigs } from './schema'
import type { ConfigurationFile } from './types'

export const configurationFile: ConfigurationFile = {
  async read() {
    const response = await fetch('/config.json')
    if (!response.ok) throw new Error(`config.json could not be read (HTTP ${response.status})`)
    return parseCountryConfigs(await response.json())
  },
}
