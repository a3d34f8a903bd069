/**
 * Writes the Material Symbols that the app's own icons are built from.
 * Add a name below, then run `npm run generate:icons`.
 */
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import camelCase from 'lodash/camelCase'
import { readOutline } from './artwork/readOutline'

const SYMBOLS = `
  account_circle arrow_back_ios_new backspace confirmation_number content_copy error-fill format_list_bulleted
  help info info-fill language location_off location_on-fill lock-fill logout map menu_book mobile_arrow_down
  moped-fill more_horiz near_me near_me-fill notifications_active-fill person-fill priority_high receipt_long
  schedule search sell-fill shopping_bag storefront-fill swap_horiz warning-fill where_to_vote-fill
  workspace_premium wrong_location
`
  .trim()
  .split(/\s+/)

const outlines = Object.fromEntries(SYMBOLS.map((name) => [camelCase(name), readOutline(name)]))

writeFileSync(
  path.join(__dirname, '../src/components/icons/drawings/symbols.generated.json'),
  `${JSON.stringify(outlines, null, 2)}\n`,
)
