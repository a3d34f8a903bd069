// Takes the phone builds as far as they go without the Android and iOS toolchains.
// Name steps to run only those: `npm run check:phones -- projects`.
import assert from 'node:assert/strict'
import { mkdtempSync, realpathSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import once from 'lodash/once'
import { checkReleaseBundles, checkSandboxBundle } from './phones/checkBundles'
import { checkReleaseProjects, checkSandboxProjects } from './phones/checkNativeProjects'
import { checkReleaseRuns } from './phones/checkReleaseRuns'
import { exportBundle, exportRelease, PHONE_SYSTEMS } from './phones/exportBundle'
import { runExpo } from './phones/runExpo'
import { writeDummyConfiguration } from './phones/writeDummyConfiguration'

const scratch = realpathSync(mkdtempSync(path.join(tmpdir(), 'vantaros-')))
const dummyConfiguration = path.join(scratch, 'config')
/**
 * Both the bundle check and the run on a fake phone need these exports, so `once` shares one
 * result between them. Nothing is exported until a chosen step asks.
 */
const releases = once(() => PHONE_SYSTEMS.map((system) => exportRelease(system, scratch, dummyConfiguration)))

function checkExampleIsRefused() {
  // The step passes only if Expo fails with this very message; a failure for another reason fails
  // the step.
  const env = { APP_VARIANT: 'release', APP_CONFIG_DIR: 'config/sandbox' }
  assert.throws(() => runExpo(['config'], { env }), /cannot use the example configuration/)
}

/**
 * The titles are also what the command line's words are matched against, and the steps run in the
 * order written here.
 */
const STEPS: Record<string, () => void | Promise<void>> = {
  'The release refuses the example configuration': checkExampleIsRefused,
  'Native projects of the release': () =>
    checkReleaseProjects(path.join(scratch, 'release'), dummyConfiguration),
  'Native projects of the sandbox': () => checkSandboxProjects(path.join(scratch, 'sandbox')),
  'Phone bundles of the release': () => checkReleaseBundles(releases()),
  'The release runs on a fake phone': () => checkReleaseRuns(releases()),
  'Phone bundle of the sandbox': () =>
    checkSandboxBundle(exportBundle('android', scratch, { APP_VARIANT: 'sandbox' })),
}

async function run(wanted: string[]) {
  // Must come before the loop, since the release steps are handed this folder.
  writeDummyConfiguration(dummyConfiguration)
  for (const [title, check] of Object.entries(STEPS)) {
    // Matching is by substring and case: `projects` picks both steps on native projects, and no
    // words at all picks every step.
    if (wanted.length > 0 && !wanted.some((word) => title.includes(word))) continue
    console.log(title)
    await check()
  }
}

// The scratch folder goes even when a step throws. The rejection is still passed on, so Node ends
// with a failing exit code.
void run(process.argv.slice(2)).finally(() => rmSync(scratch, { recursive: true, force: true }))
