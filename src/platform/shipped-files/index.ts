/*
 * Fetches the files from the sandbox. `fetch` resolves for a 404 too, so the status check is what
 * makes a missing file reject.
 */
import { settings } from '#/platform/settings'
import type { ShippedFiles } from './types'

export const shippedFiles: ShippedFiles = {
  async read(name) {
    const response = await fetch(`${settings.SANDBOX_URL}/shipped-files/${name}`)
    if (!response.ok) throw new Error(`${name} could not be read (HTTP ${response.status})`)
    return response.text()
  },
}
