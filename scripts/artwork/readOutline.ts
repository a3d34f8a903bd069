import { readFileSync } from 'node:fs'
import path from 'node:path'

const SYMBOLS = path.join(__dirname, '../../node_modules/@material-symbols/svg-400/rounded')

/** The path data of one of the Material Symbols Rounded. */
export function readOutline(file: string): string {
  const svg = readFileSync(path.join(SYMBOLS, `${file}.svg`), 'utf8')
  const outline = /viewBox="0 -960 960 960"><path d="([^"]+)"\/><\/svg>/.exec(svg)?.[1]
  if (!outline) throw new Error(`${file}.svg is not a single path on the 960 grid`)
  return outline
}
