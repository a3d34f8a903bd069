import { existsSync, readFileSync } from 'node:fs'
import path from 'node:path'
import merge from 'lodash/merge'
import { ORIGINS } from '../origins'
import { json, notFound, type Route } from './route'

const FOLDER = path.join(__dirname, '../../translations')

/** The app ships these in every language, and uses its own copy only when the host has none. */
const SHIPPED_NAMESPACES = ['mobile-system-prompts', 'no-internet', 'tracker']

function readTexts(language: string, namespace: string): unknown {
  const file = path.join(FOLDER, language, `${namespace}.json`)
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined
}

export const translationRoutes: Route[] = [
  {
    origin: ORIGINS.services,
    path: /^\/translations\/([a-z]+)(?:-[A-Za-z]+)?\/((?:[\w-]|%20)+)\.json$/,
    handle({ params: [language = 'en', fileName = ''] }) {
      const namespace = decodeURIComponent(fileName)
      const texts = readTexts(language, namespace)
      if (!texts && SHIPPED_NAMESPACES.includes(namespace)) return notFound()
      // The app never falls back to English by itself.
      return json(merge({}, readTexts('en', namespace), texts))
    },
  },
]
