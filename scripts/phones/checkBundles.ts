import assert from 'node:assert/strict'
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { z } from 'zod'
import { NATIVE_VENDORS } from '../../plugins/withoutVendors'
import { runExpo } from './runExpo'

const HERMES_MAGIC = 'c61fbc03c103191f'
const SANDBOX_ONLY = /src\/platform\/([\w-]+\/stand-in|simulator\/)|config\/sandbox\//

const sourceMapSchema = z.object({ sources: z.array(z.string()) })

/** Exports the app for a phone, and gives the files that went into its bytecode. */
function exportSources(system: 'android' | 'ios', env: Record<string, string>): string[] {
  const output = mkdtempSync(path.join(tmpdir(), 'vantaros-export-'))
  try {
    runExpo(['export', '--platform', system, '--output-dir', output, '--source-maps'], { env })
    const folder = path.join(output, '_expo/static/js', system)
    const bundle = readdirSync(folder).find((name) => name.endsWith('.hbc'))
    assert.ok(bundle, `The ${system} export has no bytecode`)

    const bytecode = readFileSync(path.join(folder, bundle))
    assert.equal(bytecode.toString('hex', 0, 8), HERMES_MAGIC, `${bundle} is not Hermes bytecode`)
    console.log(`  ${system}: ${(bytecode.length / 1e6).toFixed(1)} MB of bytecode`)
    return sourceMapSchema.parse(JSON.parse(readFileSync(path.join(folder, `${bundle}.map`), 'utf8'))).sources
  } finally {
    rmSync(output, { recursive: true, force: true })
  }
}

export function checkReleaseBundles(configFolder: string) {
  for (const system of ['android', 'ios'] as const) {
    const sources = exportSources(system, { APP_VARIANT: 'release', APP_CONFIG_DIR: configFolder })
    assert.ok(
      sources.some((file) => /src\/platform\/[\w-]+\/sdk\./.test(file)),
      `The ${system} release holds no vendor SDK`,
    )
    const leaked = sources.filter((file) => SANDBOX_ONLY.test(file))
    assert.deepEqual(leaked, [], `The ${system} release holds parts of the sandbox: ${leaked.join(', ')}`)
  }
}

export function checkSandboxBundle() {
  const sources = exportSources('android', { APP_VARIANT: 'sandbox' })
  const missing = [...NATIVE_VENDORS.map((vendor) => `node_modules/${vendor}/`), 'src/platform/simulator/']
  const used = missing.filter((folder) => sources.some((file) => file.includes(folder)))
  assert.deepEqual(used, [], `The sandbox variant needs what a phone will not have: ${used.join(', ')}`)
}
