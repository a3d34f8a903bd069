import type { TFunction } from 'i18next'
import partition from 'lodash/partition'
import type { MenuCategory } from '#/ordering/menu/menuCategory'
import { convertToIgnoreAccents } from '#/packages/address-feature/core/addressText'

const NEITHER_LETTER_NOR_SPACE = /[^\p{L}\s]/gu

// Names are cleaned like the typed text, or "Chef's Special" could not be found by its own name.
const clean = (text: string) =>
  (convertToIgnoreAccents(text) ?? '').replace(NEITHER_LETTER_NOR_SPACE, '').toLowerCase()

/** The category cut down to one range: the products that match by name, then those that match by description. */
export function getSearchCategory(category: MenuCategory, typed: string, t: TFunction): MenuCategory {
  const query = clean(typed)
  if (!query) return category

  const words = query.split(' ')
  const hasEveryWord = (text: string) => {
    const cleaned = clean(text)
    return words.every((word) => cleaned.includes(word))
  }

  const [byName, others] = partition(
    category.ranges.flatMap((range) => range.products),
    ({ name }) => hasEveryWord(name),
  )
  const byDescription = others.filter(({ description }) => description && hasEveryWord(description))

  return {
    ...category,
    ranges: [{ title: t('MenuSearchResults', 'Search Results'), products: [...byName, ...byDescription] }],
  }
}
