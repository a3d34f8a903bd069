import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { OfferPopup } from '#/features/offers/popup/OfferPopup'
import { useAddOffer } from '#/features/offers/useAddOffer'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { TopMenuButton } from './TopMenuButton'

// Adding can present the basket as a sheet, which iOS refuses while the popup is still fading out.
const ADD_DELAY_MS = 1000

type Props = { offer: OfferRecord }

export function SpecialOfferManager({ offer }: Props) {
  const { t } = useTranslation('menu')
  const { reportOfferImpression } = useReportProduct()
  const { addToBasket } = useAddOffer()
  const [isOpen, setIsOpen] = useState(false)

  const close = () => setIsOpen(false)
  useDeepLinkListener(close)

  function open() {
    setIsOpen(true)
    reportOfferImpression(offer.offerId, offer.name, offer.media.popUp?.url ?? '', 'special popup')
  }

  function add(chosen: OfferRecord, itemIds: string[]) {
    close()
    setTimeout(() => addToBasket(chosen, itemIds), ADD_DELAY_MS)
  }

  return (
    <>
      <TopMenuButton testID="special.offer" text={t('SpecialOffers')} onPress={open} />
      {isOpen && <OfferPopup offer={offer} onDismiss={close} onAddOffer={add} />}
    </>
  )
}
