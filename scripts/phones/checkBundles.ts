/*
 * Checks which source files ended up in the exported bundles, and that each bundle compiles to
 * bytecode. A release must hold a vendor SDK and nothing of the sandbox, and the sandbox must hold
 * neither the native vendors nor the simulator. Each check throws at the first breach.
 */
import assert from 'node:assert/strict'
import { NATIVE_VENDORS } from '../../plugins/withoutVendors'
import { compileBytecode, type Bundle } from './exportBundle'

const SANDBOX_ONLY = /src\/platform\/([\w-]+\/stand-in|simulator\/)|config\/sandbox\//

async function checkCompiles(bundle: Bundle) {
  console.log(`  ${bundle.system}: ${((await compileBytecode(bundle)) / 1e6).toFixed(1)} MB of bytecode`)
}

export async function checkReleaseBundles(bundles: Bundle[]) {
  // One system's failure to compile rejects the whole check before any sources are looked at.
  await Promise.all(bundles.map(checkCompiles))
  for (const { system, sources } of bundles) {
    assert.ok(
      sources.some((file) => /src\/platform\/[\w-]+\/sdk\./.test(file)),
      `The ${system} release holds no vendor SDK`,
    )
    const leaked = sources.filter((file) => SANDBOX_ONLY.test(file))
    assert.deepEqual(leaked, [], `The ${system} release holds parts of the sandbox: ${leaked.join(', ')}`)
  }
}

export async function checkSandboxBundle(bundle: Bundle) {
  await checkCompiles(bundle)
  const { sources } = bundle
  // These are the folders that have to be missing from the bundle.
  const missing = [...NATIVE_VENDORS.map((vendor) => `node_modules/${vendor}/`), 'src/platform/simulator/']
  const used = missing.filter((folder) => sources.some((file) => file.includes(folder)))
  assert.deepEqual(used, [], `The sandbox variant needs what a phone will not have: ${used.join(', ')}`)
}
