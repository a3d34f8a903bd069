/*
 * Turns the address under the marker, its store and a possible failure of the store lookup into
 * one card. The address components are checked for the country, and useAddressSearchError weighs
 * that result together with the store details and the store error. With no error code and with
 * both address and store present, the card offers the address for confirmation; otherwise it shows
 * AddressSearchErrors.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { GenericCard } from '#/components/cards/GenericCard'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { AddressSearchErrors } from '../errors/AddressSearchErrors'
import { useAddressSearchError } from '../errors/useAddressSearchError'
import { validateGoogleAddressComponent } from '../google/validateGoogleAddressComponent'
import { layout } from '../layout'
import { PinnedAddress } from '../map/PinnedAddress'
import type { StoreDetails } from '../stores/storeDetails'
import { useAdjustOnChange } from '../useAdjustOnChange'

/**
 * The parts of the card add to this ID, as in 'delivery-address-map.confirm-address.button'.
 */
const TEST_ID = 'delivery-address-map.confirm-address'

type Props = {
  deliveryAddress?: DeliveryAddressRequest
  storeDetails?: StoreDetails
  storeError?: { message: string }
  /**
   * Called with both values present, because the button is drawn only in the branch where neither
   * is missing.
   */
  onConfirm: (address: DeliveryAddressRequest, store: StoreDetails) => void
  onRetryStore: () => void
}

/** The card at the foot of the map: the address under the marker, or why it will not do. */
export function ConfirmPinnedAddress({
  deliveryAddress,
  storeDetails,
  storeError,
  onConfirm,
  onRetryStore,
}: Props) {
  const { t } = useTranslation('delivery-address')
  const { COUNTRY } = useCountryConfig()
  // Also computed before there is an address, when the validation is given undefined components.
  const errorCode = useAddressSearchError({
    type: 'Delivery',
    storeDetails,
    storeDetailsServerError: storeError,
    autoCompleteError: validateGoogleAddressComponent(t, deliveryAddress?.addressComponents, COUNTRY),
  })
  // Closing hides the card for the present result only; it starts visible and becomes so again
  // with the next change.
  const [isVisible, setIsVisible] = useState(true)
  // Must come before the early return: a hidden card still has to notice a new error code or new
  // store details, and hooks may not be skipped between renders.
  useAdjustOnChange([errorCode, storeDetails], () => setIsVisible(true))
  if (!isVisible) return null

  return (
    <View testID={TEST_ID} style={[layout.pinnedCard, layout.atBottom]}>
      <GenericCard>
        {errorCode || !storeDetails || !deliveryAddress ? (
          <AddressSearchErrors
            testID={`${TEST_ID}.errors`}
            errorCode={errorCode}
            serviceMethod="Delivery"
            onRetry={onRetryStore}
            onClose={() => setIsVisible(false)}
          />
        ) : (
          <>
            <GenericCardTitle title={t('Confirm Address')} />
            <PinnedAddress displayAddress={deliveryAddress.displayAddress} />
            <ActionButton
              testID={`${TEST_ID}.button`}
              text={t('Select Address')}
              textFontWeight="semibold"
              onPress={() => onConfirm(deliveryAddress, storeDetails)}
            />
          </>
        )}
      </GenericCard>
    </View>
  )
}
