import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import mapValues from 'lodash/mapValues'
import * as v from 'valibot'

const FOLDER = path.join(__dirname, '../translations')

/** For each key of a file, the placeholders in its text. */
function readPlaceholders(language: string, file: string) {
  const content: unknown = JSON.parse(readFileSync(path.join(FOLDER, language, file), 'utf8'))
  const texts = v.parse(v.record(v.string(), v.string()), content)
  return mapValues(texts, (text) => [...(text.match(/\{\{.*?\}\}/g) ?? [])].sort())
}

test.each(readdirSync(path.join(FOLDER, 'fr')))('fr/%s keeps the English keys and placeholders', (file) => {
  expect(readPlaceholders('en', file)).toMatchObject(readPlaceholders('fr', file))
})
