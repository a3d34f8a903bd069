/*
 * Builds only the app's page, out of those in `PAGES`.
 */
import { buildPage } from './browser/buildPage'
import { PAGES } from './browser/pages'

buildPage(PAGES.app)
