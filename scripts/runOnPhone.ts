// Builds the sandbox variant, installs it on a phone or emulator, and serves it the sandbox.
// Further arguments go to Expo: `SANDBOX_HOST=192.168.1.20 npm run ios -- --device`.
import { execFileSync, spawn } from 'node:child_process'
import { once } from 'node:events'
import path from 'node:path'
import { createSandbox } from '../sandbox/createSandbox'
import { demoFlags } from '../sandbox/demoFlags'
import { listen } from '../sandbox/listen'
import { ORIGINS } from '../sandbox/origins'

const SANDBOX_PORTS = Object.values(ORIGINS).map((origin) => new URL(origin).port)
const ADB_POLL_MS = 3000

const [system, ...expoArguments] = process.argv.slice(2)
const host = process.env.SANDBOX_HOST

function adb(...args: string[]): string {
  const sdk = process.env.ANDROID_HOME
  const program = sdk ? path.join(sdk, 'platform-tools', 'adb') : 'adb'
  return execFileSync(program, args, { encoding: 'utf8', stdio: 'pipe' })
}

function attachedDevices(): string[] {
  return adb('devices').match(/^\S+(?=\s+device\s*$)/gm) ?? []
}

/** A phone's loopback is its own. Expo may still have to boot the emulator, so this keeps watching for devices. */
function forwardPortsToComputer() {
  try {
    attachedDevices()
  } catch (cause) {
    throw new Error('adb was not found. Install the Android SDK and set ANDROID_HOME.', { cause })
  }
  setInterval(() => {
    try {
      for (const serial of attachedDevices()) {
        for (const port of SANDBOX_PORTS) adb('-s', serial, 'reverse', `tcp:${port}`, `tcp:${port}`)
      }
    } catch {
      // The device went away, or is still booting; the next round tries again.
    }
  }, ADB_POLL_MS)
}

async function expo(...args: string[]) {
  const child = spawn(process.execPath, [require.resolve('expo/bin/cli'), ...args], {
    stdio: 'inherit',
    env: { ...process.env, APP_VARIANT: 'sandbox', EXPO_PUBLIC_SANDBOX_HOST: host },
  })
  await once(child, 'exit')
  if (child.exitCode !== 0) process.exit(child.exitCode ?? 1)
}

async function run() {
  if (system !== 'android' && system !== 'ios') throw new Error('Say "android" or "ios".')
  if (system === 'android') forwardPortsToComputer()
  await listen(createSandbox({ flags: demoFlags() }), { host })
  // The native project may be left from another variant or an older configuration.
  await expo('prebuild', '--clean', '--platform', system)
  await expo(`run:${system}`, ...expoArguments)
  process.exit()
}

run().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
})
