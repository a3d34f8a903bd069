/*
 * Renders what sits under the search field: a progress card while busy, nothing for blank text, at
 * most a hint for an error, and otherwise a card with hint, rows and fallback button. The early
 * returns set the priority, so being busy wins over blank text, and blank text wins over an error.
 * The props shared with the fallback search are gathered in `search` and handed on whole to its
 * button.
 */
import { View } from 'react-native'
import { ListItem } from '#/packages/ubo-ux'
import { AddressSearchErrorCodes } from '../../core/addressErrorCodes'
import type { AddressPrediction } from '../../core/addressSearchResult'
import { CardOverMap } from '../CardOverMap'
import type { FallbackSearchProps } from '../errors/fallbackSearch'
import type { DeliverySearchError } from '../useDeliverySearchError'
import { DeliveryAddressSearchHint } from './DeliveryAddressSearchHint'
import { DeliverySearchProgress } from './DeliverySearchProgress'
import { FallbackSearchButtonArea } from './FallbackSearchButtonArea'

type Props = FallbackSearchProps & {
  currentError?: DeliverySearchError
  predictions: AddressPrediction[]
  onSelectAddress: (addressId: string) => void
  showFallbackSearchButton: boolean
  isBusy: boolean
}

const TEST_ID = 'delivery-address-predictions-results'

export function DeliveryAddressPredictions({
  currentError,
  predictions,
  onSelectAddress,
  showFallbackSearchButton,
  isBusy,
  ...search
}: Props) {
  const fallback = <FallbackSearchButtonArea {...search} show={showFallbackSearchButton} testID={TEST_ID} />
  if (isBusy) return <DeliverySearchProgress viewMode={search.viewMode}>{fallback}</DeliverySearchProgress>
  // Text of spaces alone counts as blank, so neither the rows nor the fallback button appear for
  // it.
  if (!search.searchInput?.trim()) return null

  const hint = (
    <DeliveryAddressSearchHint inputValue={search.searchInput} predictionsCount={predictions.length} />
  )
  // Any other error code yields `false`, which React renders as nothing. The rows and the fallback
  // button are left out on this path.
  if (currentError) return currentError.errorCode === AddressSearchErrorCodes.NoPredictionsFound && hint

  return (
    <CardOverMap viewMode={search.viewMode}>
      <View>
        {hint}
        {predictions.map(({ addressId, title, subtitle }, index) => (
          <ListItem
            key={addressId}
            trackingId="address-select-predictions"
            testID={`${TEST_ID}.options.option`}
            media="location-on"
            label={title}
            text={subtitle}
            control="navigation"
            hasDivider={index < predictions.length - 1}
            onPress={() => onSelectAddress(addressId)}
          />
        ))}
        {fallback}
      </View>
    </CardOverMap>
  )
}
