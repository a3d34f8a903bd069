/*
 * Lists the store's local offers as cards and opens a popup with the terms of one of them. A clock
 * that ticks each minute feeds the selectors, so the list and the countdowns move on without any
 * action by the user. An offer can be added from its card or from the popup, and both ways redeem
 * the same voucher code.
 */
import { DateTime } from 'luxon'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { shallowEqual } from 'react-redux'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { toPascalCase } from '#/packages/address-feature/core/addressText'
import { useAppSelector } from '#/state/hooks'
import { selectLocalOffers } from '#/state/selectors/offerSelectors'
import { selectCurrentOrderTime } from '#/state/selectors/orderSelectors'
import { selectCurrentStore } from '#/state/selectors/storeSelectors'
import { OfferPopup } from '../popup/OfferPopup'
import { SectionHeading } from '../SectionHeading'
import { useRedeemVoucher } from '../useRedeemVoucher'
import { StoreOfferCard } from './StoreOfferCard'

/**
 * A minute is the smallest unit that the countdowns show.
 */
const TICK_MS = 60_000

/** The store's own time-limited offers; nothing while it has none. */
export function OffersStore() {
  const { t } = useTranslation('offers-tab')
  const now = useNowByTheMinute()
  const orderTime = useAppSelector((state) => selectCurrentOrderTime(state, now))
  // The comparison goes offer by offer, so a new array holding the same offer objects does not
  // count as a change.
  const offers = useAppSelector((state) => selectLocalOffers(state, now), shallowEqual)
  const storeName = useAppSelector((state) => toPascalCase(selectCurrentStore(state)?.media?.name ?? ''))
  const redeemVoucher = useRedeemVoucher('StoreOffers')
  const [popupOffer, setPopupOffer] = useState<OfferRecord>()
  // This also removes an open popup once the last offer has gone.
  if (offers.length === 0) return null

  const closePopup = () => setPopupOffer(undefined)

  // Takes the first item and ignores the ids that the popup passes as a second argument. Closing
  // has no effect when the call comes from a card and no popup is open.
  function add({ items: [item] }: OfferRecord) {
    if (item?.linkedItem) redeemVoucher(item.linkedItem.itemCode)
    closePopup()
  }

  return (
    <>
      <SectionHeading
        testID="offers-scene-local.title"
        text={t('StoreOffersTitle', '{{storeName}} Offers', { storeName })}
      />
      {offers.map((offer) => (
        <StoreOfferCard
          key={offer.offerId}
          offer={offer}
          time={DateTime.fromISO(orderTime)}
          onShowTerms={() => setPopupOffer(offer)}
          onAdd={() => add(offer)}
        />
      ))}
      {popupOffer && (
        <OfferPopup
          testID="offer-popup"
          offer={popupOffer}
          showTermsOnOpen
          onDismiss={closePopup}
          onAddOffer={add}
        />
      )}
    </>
  )
}

function useNowByTheMinute(): string {
  const [now, setNow] = useState(() => new Date().toISOString())

  // Ticks are counted from mounting, not from the full minute, so the time can lag by up to a
  // minute. The cleanup stops the timer.
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date().toISOString()), TICK_MS)
    return () => clearInterval(timer)
  }, [])

  return now
}
