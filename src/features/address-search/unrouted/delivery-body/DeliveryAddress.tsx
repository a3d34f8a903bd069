/*
 * Puts the map, the search card and the confirm card together for one delivery search.
 * `useDeliveryAddressSteps` holds the input, predictions, address and error; the children get
 * those values as props and report back through its handlers. A typed search and a dropped pin
 * therefore end in the same address, which the confirm card then shows. The view mode comes from
 * the parent, and the toggle in the search card asks it to switch.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { AddressViewMode, GeoLocation } from '#/packages/address-feature/core/address'
import { layout } from '../../layout'
import { MapListToggle } from '../../search-card/MapListToggle'
import { MapProviderContainer } from '../map/MapProviderContainer'
import { DeliverySearchToolTip } from '../tooltip/DeliverySearchToolTip'
import { ConfirmAddressContainer } from './ConfirmAddressContainer'
import { DeliveryAddressSearch } from './DeliveryAddressSearch'
import { useDeliveryAddressSteps } from './useDeliveryAddressSteps'

type Props = {
  testID: string
  /**
   * Decides both the layout and whether the map is mounted at all; in the list the map is absent,
   * not hidden.
   */
  searchMode: AddressViewMode
  detectedLocation?: GeoLocation
  locationDetectionPermitted: boolean
  onMapStateChange: () => void
}

export function DeliveryAddress(props: Props) {
  const { testID, searchMode, detectedLocation, locationDetectionPermitted, onMapStateChange } = props
  const { t } = useTranslation('delivery-address')
  // One set of steps serves both views and lives above them, so the input and the address are not
  // lost when the map is mounted or removed.
  const steps = useDeliveryAddressSteps(searchMode)
  const isMap = searchMode === 'Map'

  // The map gets the detected location only while the input is empty, so that typed text takes
  // precedence over where the phone is. The confirm card comes last and so lies over its siblings.
  // Its `key` matters: a new `formKey` makes React remount it, which drops the entries typed for
  // the previous address, while an unchanged one keeps them.
  return (
    <View testID={testID} style={layout.fill}>
      {isMap && (
        <MapProviderContainer
          testID={`${testID}.map`}
          deliveryLocation={steps.deliveryLocation}
          detectedLocation={steps.input === '' ? detectedLocation : undefined}
          locationDetectionPermitted={locationDetectionPermitted}
          onMarkerDrop={steps.handleLocationMarkerChange}
        />
      )}
      {steps.showsSearchCard && (
        <View testID={`${testID}.delivery-address-search`} style={isMap ? layout.cardsOverMap : layout.cards}>
          <DeliverySearchToolTip />
          <DeliveryAddressSearch
            testID={`${testID}.search`}
            title={t('AddressSearchTitle')}
            titleButton={<MapListToggle isMap={isMap} onPress={onMapStateChange} />}
            placeholder={t('AddressSearchPlaceholder')}
            detectedLocation={detectedLocation}
            input={steps.input}
            predictions={steps.predictions}
            isLoading={steps.isLoading}
            isError={steps.errorCode !== undefined}
            onSearchChange={steps.handleSearchChange}
            onSelectAddress={steps.handleSelectAddress}
          />
        </View>
      )}
      <ConfirmAddressContainer
        key={steps.shown.formKey}
        testID={testID}
        address={steps.shown.address}
        addressValidationResult={steps.shown.validation}
        errorCode={steps.errorCode}
        isLoading={steps.isLoading}
        searchMode={searchMode}
        onAddressConfirm={steps.handleConfirmAddressClick}
        onAddressClear={steps.handleClearAddress}
        onAddressCorrection={steps.handleAddressCorrection}
      />
    </View>
  )
}
