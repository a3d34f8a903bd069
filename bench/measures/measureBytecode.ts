import { mkdtempSync, realpathSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { exportBytecode } from '../../scripts/phones/exportBytecode'
import { writeDummyConfiguration } from '../../scripts/phones/writeDummyConfiguration'
import type { Result } from '../results'

/** Of the release variant, which holds every vendor's SDK. */
export function measureBytecode(): Result[] {
  const configFolder = realpathSync(mkdtempSync(path.join(tmpdir(), 'vantaros-config-')))
  try {
    writeDummyConfiguration(configFolder)
    return (['android', 'ios'] as const).map((system) => {
      const { bytes } = exportBytecode(system, { APP_VARIANT: 'release', APP_CONFIG_DIR: configFolder })
      return { title: `Hermes bytecode for ${system}`, value: bytes / 1e6, limit: 15, unit: ' MB' }
    })
  } finally {
    rmSync(configFolder, { recursive: true, force: true })
  }
}
