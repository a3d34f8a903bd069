import { existsSync, readFileSync } from 'node:fs'
import path from 'node:path'
import * as v from 'valibot'
import { parseCountryConfigs, type CountryConfig } from '../src/platform/configuration-file/schema'
import { parseNamed } from '../src/platform/settings/parseNamed'
import { parseSettings, type Settings } from '../src/platform/settings/schema'

export type Build = {
  isRelease: boolean
  /** The folder of config.json and settings.json. */
  folder: string
  settings: Settings
  /** The records of the markets that the build serves. The first gives the native project its ids and keys. */
  markets: [CountryConfig, ...CountryConfig[]]
}

const EXAMPLE_FOLDER = path.resolve(__dirname, '../config/sandbox')
const RELEASE_FOLDER = 'config/release'
const LOOPBACK = /\b(localhost|127\.0\.0\.1)\b/

const variantSchema = v.object({ APP_VARIANT: v.optional(v.picklist(['sandbox', 'release']), 'sandbox') })

export function requireFile(folder: string, name: string): string {
  const file = path.join(folder, name)
  if (!existsSync(file)) throw new Error(`${name} is missing from ${folder}`)
  return file
}

export function readJson(folder: string, name: string): unknown {
  const text = readFileSync(requireFile(folder, name), 'utf8')
  try {
    return JSON.parse(text)
  } catch (cause) {
    throw new Error(`${name} in ${folder} is not JSON`, { cause })
  }
}

function textsOf(content: unknown, name: string): { name: string; text: string }[] {
  if (typeof content === 'string') return [{ name, text: content }]
  if (typeof content !== 'object' || content === null) return []
  return Object.entries(content).flatMap(([key, value]) => textsOf(value, name ? `${name}.${key}` : key))
}

function refuseExamples(folder: string, fileName: string) {
  const inventedKeys = textsOf(readJson(EXAMPLE_FOLDER, fileName), '')
    .map(({ text }) => text)
    .filter((text) => text.includes('sandbox'))
  const names = textsOf(readJson(folder, fileName), '')
    .filter(({ text }) => LOOPBACK.test(text) || inventedKeys.includes(text))
    .map(({ name }) => name)
  if (names.length > 0) {
    throw new Error(
      `A release cannot use the example configuration. Replace in ${fileName}: ${names.join(', ')}`,
    )
  }
}

/** Reads and checks the configuration that the environment chooses, so that a bad one stops the build. */
export function readBuild(env: Record<string, string | undefined>): Build {
  const isRelease = parseNamed('The environment', variantSchema, env).APP_VARIANT === 'release'
  const folder = isRelease
    ? path.resolve(__dirname, '..', env.APP_CONFIG_DIR ?? RELEASE_FOLDER)
    : EXAMPLE_FOLDER
  if (isRelease) {
    refuseExamples(folder, 'settings.json')
    refuseExamples(folder, 'config.json')
  }

  const settings = parseSettings(readJson(folder, 'settings.json'))
  const configs = parseCountryConfigs(readJson(folder, 'config.json'))
  const [first, ...others] = settings.MARKETS.map((code) => {
    const record = configs[code]
    if (!record) throw new Error(`MARKETS names ${code}, but config.json has no record for it`)
    return record
  })
  if (!first) throw new Error('MARKETS names no market')
  return { isRelease, folder, settings, markets: [first, ...others] }
}
