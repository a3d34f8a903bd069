import type { ReadCallback } from 'i18next'
import type { ChainedBackendOptions } from 'i18next-chained-backend'
import HttpBackend, { type HttpBackendOptions } from 'i18next-http-backend'
import isEmpty from 'lodash/isEmpty'
import isPlainObject from 'lodash/isPlainObject'
import noop from 'lodash/noop'
import * as v from 'valibot'
import { storage } from '#/platform/storage'
import { getCountryCode, getCountryConfig } from '#/services/market/currentMarket'
import { fetchTextFile } from './fetchTextFile'
import { FallbackTranslations } from './shipped/FallbackTranslations'

// The library reads this option, but its types lack it.
type ChainOptions = ChainedBackendOptions & { handleEmptyResourcesAsFailed: boolean }

type Texts = Record<string, unknown>

const CACHE_PREFIX = 'translations:'
// `npm run dev` sets this, so that an edited text shows after a reload.
const FRESH_FOR_MS = process.env.EXPO_PUBLIC_RELOAD_TEXTS ? 0 : 3_600_000

const textsSchema = v.custom<Texts>(isPlainObject)
const cacheEntrySchema = v.object({ __savedAt: v.number() })

export const cacheKey = (culture: string, namespace: string) => `${CACHE_PREFIX}${culture}-${namespace}`

function cacheReader(maxAgeMs: number) {
  return async (culture: string, namespace: string): Promise<Texts | undefined> => {
    const entry = await storage.load(cacheKey(culture, namespace))
    if (!v.is(cacheEntrySchema, entry)) return undefined
    const { __savedAt, ...texts } = entry
    return __savedAt + maxAgeMs > Date.now() ? texts : undefined
  }
}

/** The files that the host has and that hold nothing, as a culture's does when its language says it all. */
const emptyFiles = new Set<string>()

const readFresh = cacheReader(FRESH_FOR_MS)

const freshCache = (missedFiles: Set<string>) => ({
  init: noop,
  // What stands in for a missed file is fresh for the next launch, but not for this one.
  read: async (culture: string, namespace: string) =>
    missedFiles.has(cacheKey(culture, namespace)) ? undefined : readFresh(culture, namespace),
  save(culture: string, namespace: string, texts: Texts) {
    const key = cacheKey(culture, namespace)
    // Having no texts for want of a network is nothing to remember.
    if (isEmpty(texts) && !emptyFiles.has(key)) return
    storage.save(key, { ...texts, __savedAt: Date.now() }).catch(noop)
  },
})

const staleCache = { init: noop, read: cacheReader(Number.MAX_SAFE_INTEGER) }

// A pair that nobody can supply loads as empty: i18next would never ask again for one that failed.
const shippedTexts = {
  init: noop,
  read: (culture: string, namespace: string): Texts => ({ ...FallbackTranslations[culture]?.[namespace] }),
}

const NO_ANSWER = { status: 0, data: '' }

const hostOptions: HttpBackendOptions = {
  // Filled in here because the library refuses a namespace with a blank in it, such as "More Screen".
  loadPath: ([culture = ''], [namespace = '']) =>
    getCountryConfig(getCountryCode())
      .TRANSLATIONS_LOAD_PATH.replaceAll('{{lng}}', encodeURIComponent(culture))
      .replaceAll('{{ns}}', encodeURIComponent(namespace)),
  request: (_options, url, _payload, callback) => {
    void fetchTextFile(url)
      .catch(() => NO_ANSWER)
      .then((response) => callback(null, response))
  },
  parse(body, culture, namespace) {
    const texts = v.parse(textsSchema, JSON.parse(body))
    if (!isEmpty(texts)) return texts
    emptyFiles.add(cacheKey(String(culture), String(namespace)))
    throw new Error('The file is empty, so older texts are preferred')
  },
  reloadInterval: false,
}

/** The market's own files. Notes those that the host did not answer for, or only with an error of its own. */
function hostFiles(missedFiles: Set<string>) {
  const host = new HttpBackend()
  return {
    init: host.init.bind(host),
    read(culture: string, namespace: string, callback: ReadCallback) {
      const key = cacheKey(culture, namespace)
      host.read(culture, namespace, (error, texts) => {
        // Beside an error, the library says here whether another try makes sense.
        if (error && texts) missedFiles.add(key)
        else missedFiles.delete(key)
        callback(error, texts)
      })
    },
  }
}

/** Tried in this order. Whatever a later loader finds is written to the cache and is fresh for an hour. */
export function translationLoaders(missedFiles = new Set<string>()): ChainOptions {
  return {
    backends: [freshCache(missedFiles), hostFiles(missedFiles), staleCache, shippedTexts],
    backendOptions: [{}, hostOptions, {}, {}],
    handleEmptyResourcesAsFailed: false,
  }
}
