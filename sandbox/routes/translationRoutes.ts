import { existsSync, readFileSync } from 'node:fs'
import path from 'node:path'
import merge from 'lodash/merge'
import { FallbackTranslations } from '../../src/services/language/shipped/FallbackTranslations'
import { ORIGINS } from '../origins'
import { json, type Route } from './route'

const FOLDER = path.join(__dirname, '../../translations')

/** The host also holds the namespaces that the app ships, which would otherwise be written twice. */
function readTexts(language: string, namespace: string): unknown {
  const file = path.join(FOLDER, language, `${namespace}.json`)
  return existsSync(file)
    ? JSON.parse(readFileSync(file, 'utf8'))
    : FallbackTranslations[language]?.[namespace]
}

export const translationRoutes: Route[] = [
  {
    origin: ORIGINS.services,
    path: /^\/translations\/([a-z]+)(?:-[A-Za-z]+)?\/((?:[\w-]|%20)+)\.json$/,
    handle({ params: [language = 'en', fileName = ''] }) {
      const namespace = decodeURIComponent(fileName)
      // The app never falls back to English by itself.
      return json(merge({}, readTexts('en', namespace), readTexts(language, namespace)))
    },
  },
]
