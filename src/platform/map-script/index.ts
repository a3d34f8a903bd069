/*
 * Loads the map script by adding a tag to the page, at most one at a time for each key.
 */
import memoize from 'lodash/memoize'
import { settings } from '#/platform/settings'
import type { GetLoaderInstance } from './types'

/**
 * The promise itself is remembered, so callers during the loading share it.
 */
const loadScript = memoize(
  (apiKey: string): Promise<void> =>
    new Promise((resolve, reject) => {
      const script = document.createElement('script')
      script.src = `${settings.GOOGLE_MAPS_URL}/maps/api/js?key=${encodeURIComponent(apiKey)}`
      script.onload = () => resolve()
      script.onerror = () => {
        // Forgetting the failed promise lets the next call try again.
        loadScript.cache.delete(apiKey)
        script.remove()
        reject(new Error('The map script could not be loaded'))
      }
      document.head.append(script)
    }),
)

export const getLoaderInstance: GetLoaderInstance = (apiKey) => ({ load: () => loadScript(apiKey) })
