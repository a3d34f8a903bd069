/*
 * Serves a page's folder straight from disk, with unknown paths falling back to its index page.
 */
import type { RequestListener } from 'node:http'
import sirv from 'sirv'
import type { Page } from './pages'

export function servePage(page: Page): RequestListener {
  const serve = sirv(page.folder, { dev: true, single: true, dotfiles: true })
  return (request, response) => serve(request, response)
}
