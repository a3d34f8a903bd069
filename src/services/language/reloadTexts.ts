import debounce from 'lodash/debounce'
import isEqual from 'lodash/isEqual'
import { cacheKey } from './translationLoaders'
import { translator } from './translator'

const FIRST_RETRY_MS = 5000
const REDRAW_AFTER_MS = 100

type Filter = (culture: string, namespace: string) => boolean

/** Filled by the loaders. */
export const missedFiles = new Set<string>()

export const isMissed: Filter = (culture, namespace) => missedFiles.has(cacheKey(culture, namespace))

/** Screens redraw their texts on this event only. */
const redraw = debounce(() => translator.emit('languageChanged', translator.language), REDRAW_AFTER_MS)

async function reloadFile(culture: string, namespace: string) {
  const texts = (): unknown => translator.getResourceBundle(culture, namespace)
  const before = texts()
  await translator.reloadResources(culture, namespace)
  if (!isEqual(texts(), before)) redraw()
}

/** Loads texts again while the current ones stay in use. Those that are still on their way are left to arrive. */
export async function reloadTexts(isWanted: Filter = () => true): Promise<void> {
  const files = Object.entries(translator.store.data).flatMap(([culture, namespaces]) =>
    Object.keys(namespaces)
      .filter((namespace) => isWanted(culture, namespace))
      .map((namespace) => reloadFile(culture, namespace)),
  )
  await Promise.all(files)
}

let retryAfterMs = FIRST_RETRY_MS
let retry: ReturnType<typeof setTimeout> | undefined

/** Has missed files asked for again until they are there, less and less often: a dead host must not cost the battery. */
export function retryMissedFiles(): void {
  if (missedFiles.size === 0) {
    clearTimeout(retry)
    retry = undefined
    retryAfterMs = FIRST_RETRY_MS
    return
  }
  retry ??= setTimeout(() => {
    retry = undefined
    retryAfterMs *= 2
    void reloadTexts(isMissed)
  }, retryAfterMs)
}
