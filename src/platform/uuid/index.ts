import { getRandomBytes, randomUUID } from 'expo-crypto'
import { v1 } from 'uuid'

/** A random (version 4) UUID. */
export function randomUuid(): string {
  return randomUUID()
}

/** A time-based (version 1) UUID. Hermes has no `crypto` global, so the device supplies the random part. */
export function timeBasedUuid(): string {
  return v1({ random: getRandomBytes(16) })
}
