import { z } from 'zod'
import { storage } from '#/platform/storage'

const LANGUAGE_STORAGE_KEY = 'USER_LANGUAGE'

const PERSISTED_STORE_KEY = 'persist:vantarosApplication'

/** Anything else would be refused as a locale by every price and date format. */
const languageCode = z.string().regex(/^[a-z]{2,3}(-[a-z]{2})?$/i)

const persistedStore = z.object({ applicationReducer: z.string().nullish() })
const applicationSlice = z.object({ language: languageCode.optional().catch(undefined) })

export function saveLanguage(language: string): Promise<void> {
  return storage.saveString(LANGUAGE_STORAGE_KEY, language)
}

export async function loadLanguage(): Promise<string | undefined> {
  const stored = await storage.loadString(LANGUAGE_STORAGE_KEY)
  return languageCode.safeParse(stored).data ?? migrateStoredLanguage()
}

/** Older versions kept the language inside the persisted store. */
async function migrateStoredLanguage(): Promise<string | undefined> {
  const entry = await storage.loadString(PERSISTED_STORE_KEY)
  if (!entry) return undefined

  const { applicationReducer } = persistedStore.parse(JSON.parse(entry))
  if (!applicationReducer) return undefined

  const { language } = applicationSlice.parse(JSON.parse(applicationReducer))
  if (!language) return undefined

  await saveLanguage(language)
  return language
}
