/*
 * The host is swapped in the JSON text, and so in every value, before validation.
 */
import buildSettings from '#config/settings.json'
import { parseSettings } from './schema'
import { withSandboxHost } from './withSandboxHost'

export const settings = parseSettings(JSON.parse(withSandboxHost(JSON.stringify(buildSettings))))
