import noop from 'lodash/noop'
import { createSandbox, type Sandbox } from '../sandbox/createSandbox'

// An answer that came after its test file had ended would run the app inside the worker's next file.
let hasEnded = false
afterAll(() => {
  hasEnded = true
})
const holdIfEnded = () => (hasEnded ? new Promise(noop) : undefined)

/** Sends every request of the running test to a fresh sandbox. */
export function installSandbox(...options: Parameters<typeof createSandbox>): Sandbox {
  const sandbox = createSandbox(...options)
  globalThis.fetch = (input, init) => sandbox.fetch(input, init).finally(holdIfEnded)
  return sandbox
}
