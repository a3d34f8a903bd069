/*
 * Shows the inside of an offer popup: the layout that the offer asks for, its terms, and the two
 * answer buttons. The chosen item ids live here, are changed by the grids and go out with the
 * offer when it is added. The single-item layout has no means to change them, so there the first
 * item is what gets added. Closing the popup is left to whoever receives the answer.
 */
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { firstItemIds } from '../extractItems'
import { MultiItemGridExclusiveOfferLayout, MultiItemGridOfferLayout } from './MultiItemGridOfferLayout'
import { SingleItemOfferLayout } from './SingleItemOfferLayout'
import { TermsAndConditions } from './TermsAndConditions'

const SCROLL_HINT_DELAY_MS = 500

export type OfferProps = {
  offer: OfferRecord
  onDismiss: (offer: OfferRecord) => void
  onAddOffer: (offer: OfferRecord, itemIds: string[]) => void
  showTermsOnOpen?: boolean
}

export function Offer({ offer, onDismiss, onAddOffer, showTermsOnOpen }: OfferProps) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  const scrollView = useRef<ScrollView>(null)
  // Filled once, when the component mounts. An offer without items starts with an empty selection,
  // which keeps the add button disabled.
  const [selection, setSelection] = useState(() => firstItemIds(offer))
  // Both grids get the same state, so the ticks and the add button agree.
  const grid = { offer, selection, onSelectionChanged: setSelection }

  // Flashes the scroll bars once, half a second after mounting, as a hint that there may be more
  // below. Clearing the timer keeps it from firing after an early close.
  useEffect(() => {
    const timer = setTimeout(() => scrollView.current?.flashScrollIndicators(), SCROLL_HINT_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])

  return (
    <View testID="offer-container" style={styles.window}>
      <ScrollView ref={scrollView} persistentScrollbar>
        {offer.layout === 'SingleItem' && <SingleItemOfferLayout offer={offer} />}
        {offer.layout === 'MultiItemGrid' && <MultiItemGridOfferLayout {...grid} />}
        {offer.layout === 'MultiItemGridExclusive' && <MultiItemGridExclusiveOfferLayout {...grid} />}
        <TermsAndConditions disclaimers={offer.disclaimers} showTermsOnOpen={showTermsOnOpen} />
      </ScrollView>
      <View style={styles.buttons}>
        <ActionButton
          testID="no-thanks-button"
          text={t('OfferCloseButton', 'No Thanks')}
          onPress={() => onDismiss(offer)}
          containerStyle={[styles.button, styles.dismissButton]}
        />
        <ActionButton
          testID="add-to-order-button"
          text={t('OfferAddButton', 'Add to Order')}
          disabled={selection.length === 0}
          onPress={() => onAddOffer(offer, selection)}
          containerStyle={styles.button}
        />
      </View>
    </View>
  )
}

/**
 * The window may shrink to the room it gets, so a tall offer scrolls while the buttons, which lie
 * outside the scroll view, stay in sight. Each button starts at 140 wide and grows to fill the
 * row; if two do not fit, they wrap.
 */
const useStyles = createUseThemedStyles(({ borderRadius, colours, spacing }) => ({
  window: { backgroundColor: colours.white, borderRadius, flexShrink: 1, overflow: 'hidden' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.medium, padding: spacing.extraLarge },
  button: { flexBasis: 140, flexGrow: 1 },
  dismissButton: { backgroundColor: colours.inactiveColor },
}))
