// One launch of the app. The files in `device/` run beside its script in a context without Node's globals, so
// that their promises, arrays and errors are of the app's own kind.
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import vm from 'node:vm'
import type { Device, Host } from './protocol'

/** A phone loads bytecode, so compiling is no part of a launch. */
function compile(file: string): vm.Script {
  const cacheFile = `${file}.cache`
  const cachedData = existsSync(cacheFile) ? readFileSync(cacheFile) : undefined
  const source = `if (globalThis.isDryRun) throw new Error();${readFileSync(file, 'utf8')}`
  const script = new vm.Script(source, { filename: file, cachedData })
  if (!cachedData) writeFileSync(cacheFile, script.createCachedData())
  try {
    script.runInNewContext({ isDryRun: true })
  } catch (error) {
    // For its first stack trace Node indexes every line of the script. Hermes has no such cost.
    void (error as Error).stack
  }
  return script
}

process.once('message', ({ device, deviceCode }: { device: Device; deviceCode: string }) => {
  // An ordinary context sends every read of a global through an interceptor, which would be timed too.
  const context = vm.createContext(vm.constants.DONT_CONTEXTIFY)
  const script = compile(device.script)

  const host: Host = {
    device,
    runScript: () => void script.runInContext(context),
    ask(question, onReply) {
      process.once('message', onReply)
      process.send?.(question)
    },
    nextTask: setImmediate,
    onUnhandledRejection: (listener) => process.on('unhandledRejection', listener),
    collectGarbage: () => gc?.(),
    cpuMs() {
      const { user, system } = process.cpuUsage()
      return (user + system) / 1000
    },
  }

  Object.assign(context, { TextEncoder, atob, btoa, fakePhoneHost: host })
  vm.runInContext(deviceCode, context, { filename: 'fake-phone/device' })
})
