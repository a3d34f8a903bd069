/*
 * Exports release bundles for the bench, at most once per run for each variant, into one shared
 * temporary folder that is made on first use.
 */
import { mkdtempSync, realpathSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import memoize from 'lodash/memoize'
import once from 'lodash/once'
import { exportRelease, type PhoneSystem } from '../scripts/phones/exportBundle'
import { writeDummyConfiguration } from '../scripts/phones/writeDummyConfiguration'

const folders = once(() => {
  const scratch = realpathSync(mkdtempSync(path.join(tmpdir(), 'vantaros-bench-')))
  // An exit handler can do synchronous work only, hence `rmSync`; `force` ignores a folder that is
  // already gone.
  process.once('exit', () => rmSync(scratch, { recursive: true, force: true }))
  const configuration = path.join(scratch, 'config')
  writeDummyConfiguration(configuration)
  return [scratch, configuration] as const
})

/** The release variant, which holds every vendor's SDK. The measures of one run share each export. */
export const appRelease = memoize((system: PhoneSystem) => exportRelease(system, ...folders()))

export const bareFrameRelease = once(() =>
  exportRelease('android', ...folders(), 'bench/bare-frame/registerRoot.ts'),
)
