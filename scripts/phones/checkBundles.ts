import assert from 'node:assert/strict'
import { NATIVE_VENDORS } from '../../plugins/withoutVendors'
import { exportBytecode, type PhoneSystem } from './exportBytecode'

const SANDBOX_ONLY = /src\/platform\/([\w-]+\/stand-in|simulator\/)|config\/sandbox\//

function exportSources(system: PhoneSystem, env: Record<string, string>): string[] {
  const { bytes, sources } = exportBytecode(system, env)
  console.log(`  ${system}: ${(bytes / 1e6).toFixed(1)} MB of bytecode`)
  return sources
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
