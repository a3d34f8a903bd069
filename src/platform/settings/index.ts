/*
 * The simulated phone's settings replace build settings whole, key by key, before validation.
 */
import { simulator } from '#/platform/simulator/simulator'
import buildSettings from '#config/settings.json'
import { parseSettings } from './schema'

export const settings = parseSettings({ ...buildSettings, ...simulator.state.settings })
