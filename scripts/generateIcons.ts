/**
 * Writes the design kit's glyph table from Material Symbols Rounded, so that only the glyphs in use ship.
 * Add a name to `glyphNames.json`, then run `npm run generate:icons`.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import * as v from 'valibot'
import { readOutline } from './artwork/readOutline'

const ROOT = path.join(__dirname, '..')
const ICON_FOLDER = path.join(ROOT, 'src/packages/ubo-ux/components/icon')

/** Names from the older Material Icons set, and the symbol that replaced each. */
const RENAMED: Partial<Record<string, string>> = { 'location-pin': 'location-on' }

function readGlyph(name: string) {
  const symbol = (RENAMED[name] ?? name).replaceAll('-', '_')
  const outlined = readOutline(symbol)
  const filled = readOutline(`${symbol}-fill`)
  return filled === outlined ? { outlined } : { outlined, filled }
}

const names = v.parse(
  v.array(v.string()),
  JSON.parse(readFileSync(path.join(ICON_FOLDER, 'glyphNames.json'), 'utf8')),
)
const glyphs = Object.fromEntries([...names].sort().map((name) => [name, readGlyph(name)]))

writeFileSync(path.join(ICON_FOLDER, 'glyphs.generated.json'), `${JSON.stringify(glyphs, null, 2)}\n`)
