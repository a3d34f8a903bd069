/*
 * Compiles the app's release for each phone system side by side and reports the Hermes bytecode in
 * megabytes of a million bytes.
 */
import { compileBytecode, PHONE_SYSTEMS } from '../../scripts/phones/exportBundle'
import { appRelease } from '../releases'
import type { Result } from '../results'

export function measureBytecode(): Promise<Result[]> {
  return Promise.all(
    PHONE_SYSTEMS.map(async (system) => {
      const bytes = await compileBytecode(appRelease(system))
      return { title: `Hermes bytecode for ${system}`, value: bytes / 1e6, limit: 9.4, unit: ' MB' } as const
    }),
  )
}
