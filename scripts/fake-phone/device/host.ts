import type { Host } from '../protocol'

declare const fakePhoneHost: Host

export const host = fakePhoneHost
export const { device } = host

/** What has gone wrong so far. */
export const errors: string[] = []

export function reportError(error: unknown) {
  errors.push(error instanceof Error && error.stack ? error.stack : String(error))
}

/** Sends an event from a native module to the script. */
export function emit(event: string, payload: unknown) {
  const { __rctDeviceEventEmitter: emitter } = globalThis as typeof globalThis & {
    __rctDeviceEventEmitter: { emit(event: string, payload: unknown): void }
  }
  emitter.emit(event, payload)
}
