import type { FlagValue } from '#/platform/flag-client/types'
import type { BooleanFlagKey, NumberFlagKey } from './flagKeys'
import { flagValues$, getFlagSession } from './flagSession'

async function readFlag(key: string, defaultValue: FlagValue): Promise<FlagValue> {
  const { client, settled } = getFlagSession()
  await settled
  client.evaluate(key, defaultValue)
  return flagValues$.value?.[key] ?? defaultValue
}

/** A switch, for code outside the screen tree. Local overrides do not apply. */
export async function getFeatureBool(key: BooleanFlagKey, defaultValue = false): Promise<boolean> {
  return Boolean(await readFlag(key, defaultValue))
}

/** A number flag, for code outside the screen tree. An unknown one reads as -1, which means "off". */
export async function getFeatureNumber(key: NumberFlagKey): Promise<number> {
  const value = await readFlag(key, -1)
  return typeof value === 'number' ? value : -1
}
