/*
 * Runs one upsell offer from its appearance to the end of its confirmation, either as a card in
 * the page or as a timed popup. A yes changes the product draft and switches to a confirmation,
 * while a no or a timeout hides the offer through the parent's setter. The parent decides whether
 * this component is mounted at all, so the confirmation type reported upwards has to keep it there
 * after a yes. Only the popup writes answers to the store; a banner answer affects just this
 * screen.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { IngredientChange } from '#/ordering/product/customisedItem'
import { Portal } from '#/packages/ubo-ux'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import {
  PremiumCrustUpsellConfirmationTypes as Confirmation,
  PremiumCrustUpsellVariationTypes,
} from '#/services/flags/premiumCrustUpsell'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import type { ProductDraft } from '../draft/useProductDraft'
import { ConfirmationPopup } from './ConfirmationPopup'
import { CrustUpSellCard } from './CrustUpSellCard'
import { CrustUpSellPopup } from './CrustUpSellPopup'
import { IngredientType, type UpSellCrust } from './upsellRules'
import { PremiumUpsellActionType, useStoreUpsellAnswer } from './useStoreUpsellAnswer'
import { useTimeout } from './useTimeout'

export const CONFIRMATION_HOST = 'CrustUpSellHost'

const POPUP_OPENS_MS = 3000
/**
 * Both delays start together, so an unanswered popup is on screen for about 7 seconds: 10,000 -
 * 3000 ms.
 */
const POPUP_CLOSES_MS = 10_000

type Props = {
  upSellCrust: UpSellCrust
  premiumCrustUpsellVariation: PremiumCrustUpsellVariationTypes
  draft: ProductDraft
  setVisible: (isVisible: boolean) => void
  setUpSellConfirmationType: (confirmation: Confirmation) => void
}

/**
 * Routes the offer to the draft handler for its kind. An offer of kind none matches no branch and
 * leaves the draft as it was.
 */
function applyUpsell(draft: ProductDraft, { offerType, code, name }: UpSellCrust) {
  if (offerType === IngredientType.bases) draft.onCrustSelected({ code, name })
  if (offerType === IngredientType.sauces) draft.onSauceSelected({ code, name })
  if (offerType === IngredientType.toppings) {
    const added: IngredientChange = { action: 'Add', code, quantity: 1, media: { name } }
    // The handler gets the full list of topping changes, so the earlier ones are spread in first;
    // passing only the new one would leave them out.
    draft.onIngredientSelected([...(draft.item.changes?.toppings ?? []), added])
  }
}

/** Presents the upsell as a banner or a popup, takes the answer and confirms a yes. */
export function ProductMenuUpsell(props: Props) {
  const { upSellCrust, premiumCrustUpsellVariation, draft, setVisible, setUpSellConfirmationType } = props
  const { t } = useTranslation('menu')
  const { reportPremiumUpSellAdded, reportPremiumUpSellRemoved } = useReportProduct()
  const storeAnswer = useStoreUpsellAnswer()
  const isFocused = useIsFocused()
  const [isShown, setIsShown] = useState(false)
  const [isConfirmed, setIsConfirmed] = useState(false)
  const isPopup = premiumCrustUpsellVariation === PremiumCrustUpsellVariationTypes.variationPopup

  // The confirmation type must be set in the same handler as the draft change. Once the draft
  // holds the ingredient the offer is no longer eligible, and without a confirmation the parent
  // would unmount this component before the customer saw it.
  function handleYes() {
    reportPremiumUpSellAdded()
    trackFeatureEvent('pcu-c-yes')
    if (isPopup) storeAnswer(PremiumUpsellActionType.yes)
    setIsConfirmed(true)
    setUpSellConfirmationType(isPopup ? Confirmation.popupConfirmation : Confirmation.bannerConfirmation)
    applyUpsell(draft, upSellCrust)
  }

  function handleNo() {
    trackFeatureEvent('pcu-c-no')
    setVisible(false)
    if (isPopup) storeAnswer(PremiumUpsellActionType.no)
    reportPremiumUpSellRemoved()
  }

  // Reached only from the popup's timer, so the answer is stored without checking the form.
  function handleTimeout() {
    setVisible(false)
    storeAnswer(PremiumUpsellActionType.timeOut)
  }

  function endConfirmation() {
    setVisible(false)
    setUpSellConfirmationType(Confirmation.none)
  }

  // A modal covers the whole app, so the popup waits while another screen lies over this one.
  const isPopupDue = isPopup && !isConfirmed && isFocused
  // Losing focus or confirming clears both timers, and a return to the screen starts both from
  // zero. Confirming therefore also prevents a late timeout from being stored after a yes.
  useTimeout(() => setIsShown(true), POPUP_OPENS_MS, isPopupDue)
  useTimeout(handleTimeout, POPUP_CLOSES_MS, isPopupDue)

  if (isConfirmed) {
    return (
      <Portal hostName={CONFIRMATION_HOST}>
        <ConfirmationPopup
          title={upSellCrust.name}
          description={t('Crust Upsell Confirmation Message')}
          onTimeOut={endConfirmation}
        />
      </Portal>
    )
  }

  const offer = { upSellCrust, handleYes, handleNo }
  if (!isPopup) return <CrustUpSellCard {...offer} />
  // A popup that had already opened keeps its shown state while covered, so it reappears on return
  // without a second 3-second delay.
  return isShown && isFocused ? <CrustUpSellPopup {...offer} /> : null
}
