/**
 * Writes the licence pages of the More screen from the installed dependencies.
 * Run `npx tsx scripts/generateLicences.ts` after changing them.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import escape from 'lodash/escape'
import groupBy from 'lodash/groupBy'
import sortBy from 'lodash/sortBy'
import * as v from 'valibot'
import { LICENCE_FILES } from '../src/platform/shipped-files/licenceFiles'

const ROOT = path.join(__dirname, '..')
const OUTPUT = path.join(ROOT, 'res/licences')

/** What libraries bring along for building, testing and the browser. None of it reaches a phone. */
const NOT_SHIPPED = [
  /^@expo\/(?!ui$)/,
  /^@babel\/(?!runtime$)/,
  /^metro(?!-runtime)/,
  /^@react-native\/(codegen|community-cli|gradle|babel)/,
  /^(@react-native-community\/cli|@jest\/|@types\/|babel-|jest-|hermes-|react-devtools|@radix-ui\/)/,
  /^(expo-modules-autolinking|react-dom|react-native-web|firebase|vaul|typescript|yargs|tinyglobby|chalk|ws)$/,
]
const COPYRIGHT_LINE = /^\W*(copyright (\(c\)|©|\d)|©).*$/gim

/**
 * A manifest without a licence, or with one that is not a plain string, gets the fallback text
 * instead of stopping the run.
 */
const manifestSchema = v.object({
  license: v.fallback(v.string(), 'See the licence text'),
  dependencies: v.optional(v.record(v.string(), v.string()), {}),
})

type Library = { name: string; folder: string; license: string }
type Notice = { heading: string; text: string }

const readManifest = (folder: string) =>
  v.parse(manifestSchema, JSON.parse(readFileSync(path.join(folder, 'package.json'), 'utf8')))

/**
 * Looks for a package as Node does, from the nearest `node_modules` outwards, so that a nested
 * version is found before the one at the root. The search ends at `ROOT`, so `from` must be that
 * folder or lie within it.
 */
function findPackage(name: string, from: string): string | undefined {
  const folder = path.join(from, 'node_modules', name)
  if (existsSync(folder)) return folder
  return from === ROOT ? undefined : findPackage(name, path.dirname(from))
}

/**
 * Walks the dependencies depth first, with one map for the whole walk. As it is keyed by name, the
 * first folder found for a name is the one that counts.
 */
function collectLibraries(from: string, found = new Map<string, Library>()) {
  for (const name of Object.keys(readManifest(from).dependencies)) {
    const folder = findPackage(name, from)
    // A dependency that is not installed is passed over. One that is not shipped is not followed
    // either, though what it depends on can still come in through another library.
    if (!folder || found.has(name) || NOT_SHIPPED.some((pattern) => pattern.test(name))) continue
    // The library is noted before its own dependencies are visited, so that two packages that
    // depend on each other do not recurse for ever.
    found.set(name, { name, folder, license: readManifest(folder).license })
    collectLibraries(folder, found)
  }
  return found
}

/** A font's package has two: one for its code, one for the font. */
function readLicences({ folder, license }: Library): string[] {
  const files = readdirSync(folder).filter((entry) => /^(licen[cs]e|copying)/i.test(entry))
  if (files.length === 0) return [`Licensed under: ${license}`]
  return files.map((file) => readFileSync(path.join(folder, file), 'utf8'))
}

/**
 * Parts what differs between libraries, the holders, from what they share, the terms. The title of
 * an MIT licence is dropped and each paragraph is put on one line, so that neither a heading nor
 * another line width makes equal terms look different.
 */
function splitLicence({ name, license }: Library, text: string) {
  const holders = text.match(COPYRIGHT_LINE)?.map((line) => line.trim()) ?? []
  const terms = text
    .replace(COPYRIGHT_LINE, '')
    .replace(/^\W*(the )?mit licen[cs]e.*$/im, '')
    .split(/\n\s*\n/)
    .map((paragraph) => paragraph.replace(/\s+/g, ' ').trim())
    .filter(Boolean)
    .join('\n\n')
  return { license, terms, credit: holders.length > 0 ? `${name}: ${holders.join('; ')}` : name }
}

/** Libraries under the same terms share one copy of them, which keeps the files small. */
function noticesOf(libraries: Library[]): Notice[] {
  const licences = libraries.flatMap((library) =>
    readLicences(library).map((text) => splitLicence(library, text)),
  )
  // The key ignores case, spaces and punctuation, so two copies that differ only in their
  // quotation marks fall into one group. The page then shows the first copy's wording and licence
  // name.
  const groups = groupBy(licences, ({ terms }) => terms.toLowerCase().replace(/\W/g, ''))
  // The terms that most libraries share come first.
  return sortBy(Object.values(groups), (group) => -group.length).map((group) => ({
    heading: group[0]?.license ?? '',
    text: [group.map(({ credit }) => credit).join('\n'), group[0]?.terms].join('\n\n'),
  }))
}

const hasFile = (folder: string, pattern: RegExp) =>
  existsSync(folder) && readdirSync(folder).some((entry) => pattern.test(entry))

const libraries = sortBy([...collectLibraries(ROOT).values()], 'name')
/**
 * Picks the libraries that bring native code, by a build file directly inside one of the named
 * folders.
 */
const holding = (pattern: RegExp, folders: string[]) =>
  libraries.filter(({ folder }) => folders.some((name) => hasFile(path.join(folder, name), pattern)))

const asText = ({ heading, text }: Notice) => `${heading}\n${'-'.repeat(heading.length)}\n\n${text}\n`
/**
 * The escaping must come first, or it would double the backslashes that the second step adds. That
 * step turns a single line break into a hard one, so that each credit keeps its line. Blank lines
 * between paragraphs are left alone.
 */
const asMarkdown = ({ heading, text }: Notice) =>
  `## ${heading}\n\n${text.replace(/[\\<*_#[`]/g, '\\$&').replace(/(?<=.)\n(?=.)/g, '\\\n')}\n`
const asHtml = ({ heading, text }: Notice) => `<h2>${escape(heading)}</h2>\n<p>${escape(text)}</p>`

const pods = noticesOf(holding(/\.podspec$/, ['.', 'ios', 'apple']))
const gradleModules = noticesOf(holding(/^build\.gradle/, ['android', 'ReactAndroid']))

const FILES = {
  [LICENCE_FILES.libraries]: noticesOf(libraries).map(asText),
  [LICENCE_FILES.ios]: ['# Acknowledgements\n', ...pods.map(asMarkdown)],
  [LICENCE_FILES.android]: [
    '<!doctype html>',
    '<meta name="viewport" content="width=device-width, initial-scale=1">',
    '<style>body { margin: 16px; font: 14px/1.4 sans-serif } p { white-space: pre-wrap; overflow-wrap: anywhere }</style>',
    ...gradleModules.map(asHtml),
  ],
}

mkdirSync(OUTPUT, { recursive: true })
for (const [name, parts] of Object.entries(FILES)) writeFileSync(path.join(OUTPUT, name), parts.join('\n'))
