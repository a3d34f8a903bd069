/*
 * Runs an Expo export into a temporary folder, checks that the result is Hermes bytecode, and
 * reads its size and the source list of its map into memory. The folder is removed whether the
 * export succeeds or throws, so nothing returned may point into it.
 */
import assert from 'node:assert/strict'
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { z } from 'zod'
import { runExpo } from './runExpo'

export type PhoneSystem = 'android' | 'ios'

const HERMES_MAGIC = 'c61fbc03c103191f'

const sourceMapSchema = z.object({ sources: z.array(z.string()) })

/** Exports the app for a phone, and gives the size of its bytecode and the files that went into it. */
export function exportBytecode(system: PhoneSystem, env: Record<string, string>) {
  const output = mkdtempSync(path.join(tmpdir(), 'vantaros-export-'))
  try {
    runExpo(['export', '--platform', system, '--output-dir', output, '--source-maps'], { env })
    const folder = path.join(output, '_expo/static/js', system)
    const bundle = readdirSync(folder).find((name) => name.endsWith('.hbc'))
    assert.ok(bundle, `The ${system} export has no bytecode`)

    const bytecode = readFileSync(path.join(folder, bundle))
    // The first eight bytes, written as sixteen hex digits, must equal the constant. A file with
    // the right extension but other content fails here instead of giving a meaningless size.
    assert.equal(bytecode.toString('hex', 0, 8), HERMES_MAGIC, `${bundle} is not Hermes bytecode`)
    const sourceMap = readFileSync(path.join(folder, `${bundle}.map`), 'utf8')
    return { bytes: bytecode.length, sources: sourceMapSchema.parse(JSON.parse(sourceMap)).sources }
  } finally {
    rmSync(output, { recursive: true, force: true })
  }
}
