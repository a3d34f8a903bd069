/*
 * Gathers what the search box needs into one object: predictions, fallback button, visibility,
 * texts and input mask. The caller's search state passes through it, joined by the state of the
 * typing hook. For a reset the caller raises `resetInput`; the effect then clears text and rows,
 * changes the key so that the field is mounted anew, and tells the caller that the request is
 * done.
 */
import { useEffect, useEffectEvent, useReducer } from 'react'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useFeatures, useTranslation } from '../../contexts/AddressFeatureContext'
import { DeliverySearchTranslationKeys } from '../../core/deliverySearchTranslationKeys'
import type { DeliverySearch } from '../deliverySearchTypes'
import { showsPreviewList, showsSearchBox } from '../selection/selectionVisibility'
import { useSelectionFlags } from '../selection/useSelectionFlags'
import { useDeliveryAddressPredictions } from './useDeliveryAddressPredictions'
import { useOffersFallbackSearch } from './useOffersFallbackSearch'

export type SearchBoxProps = DeliverySearch & {
  /** A request to empty the box, which stands until `onResetInputComplete`. */
  resetInput: boolean
  onResetInputComplete: () => void
}

const JAPANESE_POSTCODE_MASK = '999-9999'

export function useDeliveryAutoCompleteSearchComponent(props: SearchBoxProps) {
  const { resetInput, onResetInputComplete, ...search } = props
  const { t } = useTranslation('delivery-address')
  const { currentCountryCode } = useCustomer()
  const { featureEnabled } = useFeatures()
  // The flags come back in the order of the names, so both lists must be changed together.
  const [hasMapView, hasListView, isPostcodeFirst] = featureEnabled(
    'DeliveryAddressSearch-ProvideMapViewOption',
    'DeliveryAddressSearch-ProvideListViewOption',
    'DeliveryAddressSearch-ShowPreConfirmAddress',
  )
  // `userInput` is taken out of the spread because it is returned as `deliverySearchInputValue`.
  const { userInput, ...typing } = useDeliveryAddressPredictions(search)
  const showFallbackAddressSearchButton = useOffersFallbackSearch(userInput, typing.predictions)
  const flags = useSelectionFlags()
  const [inputKey, renewInputKey] = useReducer((key: number) => key + 1, 0)

  // As an effect event this sees the latest callbacks without being a dependency. Otherwise new
  // callback identities could run the reset again while the request still stands.
  const reset = useEffectEvent(() => {
    typing.clearInput()
    renewInputKey()
    onResetInputComplete()
  })
  // Reacts to a change of `resetInput`, so the caller must lower it before it can ask for another
  // reset.
  useEffect(() => {
    if (resetInput) reset()
  }, [resetInput])

  // The toggle needs both view flags, as a single view leaves nothing to switch to. The postcode
  // notice goes away once a text has been searched.
  return {
    ...search,
    ...typing,
    shouldShowAddressSearch: showsSearchBox(search, search.viewMode, flags),
    /** Changes at each reset. The field keeps its own text, so it needs this as its `key`. */
    inputKey,
    deliverySearchTitle: t(DeliverySearchTranslationKeys.AddressSearchTitle),
    deliverySearchInputPlaceholder: t(DeliverySearchTranslationKeys.AddressSearchInputPlaceholder),
    deliverySearchInputValue: userInput,
    shouldShowPredictions: !!userInput && !search.currentError,
    shouldShowDeliveryAddressPreview: showsPreviewList(search, userInput),
    shouldDisplayMapListToggle: hasMapView && hasListView,
    showFallbackAddressSearchButton,
    notificationLabel:
      isPostcodeFirst && !userInput
        ? t(
            'PostCodeInfo',
            'So we can find your nearest store, enter your postal code above. Your full delivery address details will be added later',
          )
        : undefined,
    mask: currentCountryCode === 'JP' ? JAPANESE_POSTCODE_MASK : undefined,
  }
}
