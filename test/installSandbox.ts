import { createSandbox, type Sandbox } from '../sandbox/createSandbox'

/** Sends every request of the running test to a fresh sandbox. */
export function installSandbox(...options: Parameters<typeof createSandbox>): Sandbox {
  const sandbox = createSandbox(...options)
  globalThis.fetch = (input, init) => sandbox.fetch(input, init)
  return sandbox
}
