import assert from 'node:assert/strict'
import { execFile } from 'node:child_process'
import { mkdtempSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'
import { promisify } from 'node:util'
import * as v from 'valibot'
import { runExpo } from './runExpo'

export const PHONE_SYSTEMS = ['android', 'ios'] as const

export type PhoneSystem = (typeof PHONE_SYSTEMS)[number]

/** An exported script, and the files that went into it. */
export type Bundle = { system: PhoneSystem; script: string; sources: string[] }

export type Release = Bundle & { configFolder: string }

const HERMES_COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
}

const sourceMapSchema = v.object({ sources: v.array(v.string()) })

/** Exports the script that a native build hands to Hermes' compiler, into a new folder below `scratch`. */
export function exportBundle(system: PhoneSystem, scratch: string, env: Record<string, string>): Bundle {
  const output = mkdtempSync(path.join(scratch, 'export-'))
  const options = ['--no-bytecode', '--no-minify', '--source-maps']
  runExpo(['export', '--platform', system, '--output-dir', output, ...options], { env })

  const folder = path.join(output, '_expo/static/js', system)
  const name = readdirSync(folder).find((file) => file.endsWith('.js'))
  assert.ok(name, `The ${system} export has no script`)
  const script = path.join(folder, name)
  const { sources } = v.parse(sourceMapSchema, JSON.parse(readFileSync(`${script}.map`, 'utf8')))
  return { system, script, sources }
}

/** `rootModule` registers its root in place of the app's. */
export function exportRelease(
  system: PhoneSystem,
  scratch: string,
  configFolder: string,
  rootModule = '',
): Release {
  const env = { APP_VARIANT: 'release', APP_CONFIG_DIR: configFolder, APP_ROOT_MODULE: rootModule }
  return { ...exportBundle(system, scratch, env), configFolder }
}

/** Compiles the script as a native build does, and gives the size of the bytecode. */
export async function compileBytecode({ script }: Bundle): Promise<number> {
  const compiler = HERMES_COMPILERS[process.platform]
  assert.ok(compiler, `Hermes has no compiler for ${process.platform}`)
  const fromReactNative = createRequire(require.resolve('react-native/package.json'))
  const compilers = path.join(path.dirname(fromReactNative.resolve('hermes-compiler')), 'hermesc')
  const bytecode = `${script}.hbc`
  const flags = ['-w', '-emit-binary', '-O', '-output-source-map']
  await promisify(execFile)(path.join(compilers, compiler), [...flags, '-out', bytecode, script])
  return statSync(bytecode).size
}
