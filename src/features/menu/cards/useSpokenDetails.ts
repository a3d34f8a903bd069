/*
 * Builds the text that is spoken along with a card's name: the price or surcharge, then the
 * legends' alternative texts, then the description. Empty parts are filtered out before joining,
 * so no stray commas remain.
 */
import { useTranslation } from 'react-i18next'
import type { PriceTexts } from '#/components/prices/useDisplayStrikeThroughPrice'
import { useSpokenPrice } from '#/components/prices/useSpokenPrice'
import type { MenuLegendOld } from '#/ordering/menu/menuRecords'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'

type Card = PriceTexts & {
  description?: string | null
  productLegends?: MenuLegendOld[]
  extraSurcharge?: number
}
type Look = { isMinimalist: boolean; showsSurchargeOnly: boolean }

/**
 * A numbered footnote goes entirely, while other superscripts lose only their tags:
 * "Ham<sup>1</sup>" becomes "Ham". The longer pattern must come first, or the number would stay.
 */
const FOOTNOTES = /<sup>\d+<\/sup>|<\/?sup>/gi

/** What a card shows besides its name: a screen reader takes the card for one button, and reads nothing inside it. */
export function useSpokenDetails(card: Card, { isMinimalist, showsSurchargeOnly }: Look): string {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  // Called even when the surcharge takes its place, since a hook must run on every draw.
  const price = useSpokenPrice(card)
  const { description, productLegends = [], extraSurcharge } = card

  return [
    showsSurchargeOnly ? `${t('addMinimalistMenu')} +${getFormattedPrice(extraSurcharge, locale)}` : price,
    ...productLegends.map(({ image }) => image?.altText),
    !isMinimalist && description?.replace(FOOTNOTES, ''),
  ]
    .filter(Boolean)
    .join(', ')
}
