/*
 * Draws the delivery search: a card with the text field, a progress circle while busy, the
 * predictions and the errors meant for this place, and below it the preview list of addresses. The
 * hook receives the shared search props and returns what is to be shown. Typing goes back to it
 * through onInputChange, and a chosen prediction through onSelectAddress. The location is split
 * off from the search props, since only the preview list needs it.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import type { NearbyLocation } from '#/packages/address-feature/delivery-search/deliverySearchTypes'
import { DeliveryAddressSearchInput } from '#/packages/address-feature/delivery-search/search-box/DeliveryAddressSearchInput'
import {
  useDeliveryAutoCompleteSearchComponent,
  type SearchBoxProps,
} from '#/packages/address-feature/delivery-search/search-box/useDeliveryAutoCompleteSearchComponent'
import { ProgressCircle } from '#/packages/ubo-ux'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { DeliveryAddressErrorContainer } from './DeliveryAddressErrorContainer'
import { DeliveryAddressPredictions } from './DeliveryAddressPredictions'
import { DeliveryPreviewListContainer } from './DeliveryPreviewListContainer'

const TEST_ID = 'delivery-address-search'

export function DeliveryAutoCompleteSearch({
  location,
  ...search
}: SearchBoxProps & { location?: NearbyLocation }) {
  const { t } = useTranslation('delivery-address')
  const box = useDeliveryAutoCompleteSearchComponent(search)
  const styles = useStyles()
  // This return has to stay below the hooks, so that they run in the same order whether the search
  // is shown or not.
  if (!box.shouldShowAddressSearch) return null

  // With "handled", a tap on a row or button takes effect while the keyboard is open, instead of
  // merely closing it. A changed inputKey mounts a new text field, which then starts from the
  // current default value.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.area}
      contentContainerStyle={styles.content}
    >
      <View style={styles.card}>
        <GenericCardTitle testID={`${TEST_ID}.title`} title={t('AddressSearchTitle')} />
        <View style={[styles.field, search.viewMode === 'List' && styles.alreadyInset]}>
          <DeliveryAddressSearchInput
            key={box.inputKey}
            testID={TEST_ID}
            placeholder={box.deliverySearchInputPlaceholder}
            defaultValue={box.deliverySearchInputValue}
            viewMode={search.viewMode}
            displayMapListToggle={box.shouldDisplayMapListToggle}
            toggleViewMode={search.toggleViewMode}
            onChange={box.onInputChange}
          />
        </View>
        {search.isBusy && <ProgressCircle size="sm" />}
        {box.shouldShowPredictions && (
          <DeliveryAddressPredictions
            {...search}
            searchInput={box.deliverySearchInputValue}
            predictions={box.predictions}
            showFallbackSearchButton={box.showFallbackAddressSearchButton}
            onSelectAddress={box.onSelectAddress}
          />
        )}
        <DeliveryAddressErrorContainer {...search} currentComponent="DeliveryAddressSearch" />
      </View>
      {box.shouldShowDeliveryAddressPreview && (
        <DeliveryPreviewListContainer
          viewMode={search.viewMode}
          nearbyLocation={location}
          deliveryAddressChange={search.deliveryAddressChange}
        />
      )}
    </ScrollView>
  )
}

const useStyles = createUseThemedStyles((theme) => {
  const { large, extraLarge, small } = theme.spacing
  // The negative margin of the area and the padding of its content are equal and cancel out, so
  // the card keeps its place on the screen; change them together. In the same way alreadyInset
  // takes back the horizontal padding of the card in list mode. The shared card style is spread
  // first, so the paddings after it win.
  return {
    // Reaches out over the screen's margin, so that the cards' shadows are not cut off.
    area: { flexGrow: 0, margin: -large },
    content: { padding: large },
    card: { ...cardStyles(theme).shadowContainer, paddingHorizontal: extraLarge, paddingVertical: large },
    field: { marginVertical: small },
    alreadyInset: { marginHorizontal: -extraLarge },
  }
})
