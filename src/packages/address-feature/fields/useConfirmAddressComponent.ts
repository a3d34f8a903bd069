/*
 * Drives the card on which the customer confirms an address. The fields report their update here,
 * which is stored and switches the confirm button. Confirming merges that update into the address
 * and passes the result to the parent. The card can stand alone, with its own title and close
 * button, or sit in a modal sheet that supplies both, and the hook sets up and clears the sheet's
 * bar.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useFeatures, useLanguage, useTranslation } from '../contexts/AddressFeatureContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import type { Address, AddressViewMode } from '../core/address'
import { DeliverySearchTranslationKeys } from '../core/deliverySearchTranslationKeys'
import type { AddressFieldsUpdate } from './addressAttributeField'
import { processUpdatedAddressAttributes } from './addressEdits'

export type ConfirmAddressProps = {
  deliveryAddress: Address | undefined
  deliveryAddressChange: (action: 'ConfirmingAddressDetails', address: Address) => unknown
  navigationAction: (action: 'CloseConfirmAction') => void
  viewMode: AddressViewMode
}

export function useConfirmAddressComponent({
  deliveryAddress,
  deliveryAddressChange,
  navigationAction,
  viewMode,
}: ConfirmAddressProps) {
  const { t } = useTranslation('delivery-address')
  const { language } = useLanguage()
  const [showsAdditionalFields] = useFeatures().featureEnabled(
    'DeliveryAddressSearch-ShowAdditionalFieldsOnConfirmAddress',
  )
  const { isOpen: isInSheet, setPageTitle, setOverrideOnBackAction } = useModalSheet()
  const [update, setUpdate] = useState<AddressFieldsUpdate>()
  const [confirmButtonEnabled, setConfirmButtonEnabled] = useState(false)
  const [isLoading, setIsLoading] = useState(false)

  const title = t(DeliverySearchTranslationKeys.ConfirmAddressTitle)

  // Leaves the card first, then gives the sheet back its own title and back action. Outside a
  // sheet there is nothing to restore.
  function close() {
    navigationAction('CloseConfirmAction')
    if (!isInSheet) return
    setOverrideOnBackAction(undefined)
    setPageTitle(undefined)
  }

  // In the sheet, the sheet's own bar shows the card's title and its back button closes the card.
  const closeFromSheet = useEffectEvent(close)
  // closeFromSheet is an effect event, so it calls the latest close without being a dependency,
  // and the bar is not set again on each render. The cleanup restores the bar if the card goes
  // away by another route than close.
  useEffect(() => {
    if (!isInSheet) return
    setPageTitle(title)
    setOverrideOnBackAction(() => closeFromSheet())
    return () => {
      setPageTitle(undefined)
      setOverrideOnBackAction(undefined)
    }
  }, [isInSheet, title, setPageTitle, setOverrideOnBackAction])

  // Reports that arrive without an address are dropped, so the button stays as it was.
  function onAddressFieldsChange(next: AddressFieldsUpdate) {
    if (!deliveryAddress) return
    setUpdate(next)
    setConfirmButtonEnabled(next.allValid)
  }

  // Needs both an address and at least one report from the fields. The button goes off with the
  // press, so that a second press does not send the address again.
  function onConfirmDeliveryAddress() {
    if (!deliveryAddress || !update) return
    setIsLoading(true)
    setConfirmButtonEnabled(false)
    deliveryAddressChange(
      'ConfirmingAddressDetails',
      processUpdatedAddressAttributes(deliveryAddress, update, viewMode, language),
    )
  }

  // An undefined title or onClose means that the sheet's bar takes over that part.
  return {
    deliveryAddress,
    hideAdditionalFields: !showsAdditionalFields,
    confirmAddressTitle: isInSheet ? undefined : title,
    confirmAddressButtonLabel: t(DeliverySearchTranslationKeys.ConfirmAddressButtonLabel),
    confirmButtonEnabled,
    isLoading,
    onClose: isInSheet ? undefined : close,
    onConfirmDeliveryAddress,
    onAddressFieldsChange,
  }
}
