/*
 * Starts a sandbox with the demo flags and prints its origins once all of them are listening.
 */
import { createSandbox } from './createSandbox'
import { demoFlags } from './demoFlags'
import { listen } from './listen'
import { ORIGINS } from './origins'

async function main() {
  // Without SANDBOX_HOST the host is undefined, so `listen` falls back to `localhost`.
  await listen(createSandbox({ flags: demoFlags() }), { host: process.env.SANDBOX_HOST })
  process.stdout.write(
    `The sandbox is running at ${Object.values(ORIGINS).join(', ')}\nPress Ctrl-C to stop.\n`,
  )
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
