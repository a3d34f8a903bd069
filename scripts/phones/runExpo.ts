import { spawnSync } from 'node:child_process'

type Options = { env: Record<string, string>; cwd?: string }

/** Runs Expo's command line without a network, and gives what it printed. A failure throws with that text. */
export function runExpo(args: string[], { env, cwd }: Options): string {
  const { status, stdout, stderr } = spawnSync(process.execPath, [require.resolve('expo/bin/cli'), ...args], {
    cwd,
    encoding: 'utf8',
    maxBuffer: Infinity,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
  })
  if (status !== 0) throw new Error(`expo ${args.join(' ')} failed:\n${stdout}${stderr}`)
  return stdout
}
