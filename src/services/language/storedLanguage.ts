import * as v from 'valibot'
import { storage } from '#/platform/storage'

const LANGUAGE_STORAGE_KEY = 'USER_LANGUAGE'

const PERSISTED_STORE_KEY = 'persist:vantarosApplication'

/** Anything else would be refused as a locale by every price and date format. */
const languageCode = v.pipe(v.string(), v.regex(/^[a-z]{2,3}(-[a-z]{2})?$/i))

const persistedStore = v.object({ applicationReducer: v.nullish(v.string()) })
const applicationSlice = v.object({ language: v.fallback(v.optional(languageCode), undefined) })

export function saveLanguage(language: string): Promise<void> {
  return storage.saveString(LANGUAGE_STORAGE_KEY, language)
}

export async function loadLanguage(): Promise<string | undefined> {
  const stored = await storage.loadString(LANGUAGE_STORAGE_KEY)
  return v.is(languageCode, stored) ? stored : migrateStoredLanguage()
}

/** Older versions kept the language inside the persisted store. */
async function migrateStoredLanguage(): Promise<string | undefined> {
  const entry = await storage.loadString(PERSISTED_STORE_KEY)
  if (!entry) return undefined

  const { applicationReducer } = v.parse(persistedStore, JSON.parse(entry))
  if (!applicationReducer) return undefined

  const { language } = v.parse(applicationSlice, JSON.parse(applicationReducer))
  if (!language) return undefined

  await saveLanguage(language)
  return language
}
