/*
 * Lays out the search step: the field with its notice, predictions and errors, and below them the
 * preview list. The hook decides which parts are visible and holds the text and the predictions,
 * while this component only hands them to the children. An edit goes from the field to the hook
 * through `onInputChange`, and comes back as the searched text for the predictions and the error
 * panel.
 */
import { createUseStyles, Notification } from '#/packages/ubo-ux'
import type { AddressViewMode } from '../../core/address'
import type { NearbyLocation } from '../deliverySearchTypes'
import { DeliveryAddressErrorPanel } from '../errors/DeliveryAddressErrorPanel'
import { DeliveryPreviewListContainer } from '../preview/DeliveryPreviewListContainer'
import { ScrollArea } from '../ScrollArea'
import { DeliveryAddressPredictions } from './DeliveryAddressPredictions'
import { DeliveryAddressSearchInput } from './DeliveryAddressSearchInput'
import { DeliverySearchProgress } from './DeliverySearchProgress'
import {
  type SearchBoxProps,
  useDeliveryAutoCompleteSearchComponent,
} from './useDeliveryAutoCompleteSearchComponent'

const TEST_ID = 'delivery-address-search'

/** The search box with everything that appears under it. */
export function DeliveryAutoCompleteSearch({
  location,
  ...search
}: SearchBoxProps & { location?: NearbyLocation }) {
  // `location` stays out of `search`, as only the preview list needs it.
  const box = useDeliveryAutoCompleteSearchComponent(search)
  const { viewMode } = search
  // This is the text last taken up by a search, so it lags behind the field while the customer is
  // typing.
  const searchInput = box.deliverySearchInputValue
  const styles = useStyles(viewMode)

  // Progress has two places. With the search box shown, the predictions draw it themselves; with
  // the box hidden, it is drawn on its own further down. The two conditions exclude each other, so
  // it does not appear twice.
  return (
    <ScrollArea
      testID={TEST_ID}
      contentContainerStyle={(box.shouldShowAddressSearch || search.isBusy) && styles.content}
    >
      {box.shouldShowAddressSearch && (
        <>
          <DeliveryAddressSearchInput
            key={box.inputKey}
            testID={TEST_ID}
            placeholder={box.deliverySearchInputPlaceholder}
            defaultValue={searchInput}
            onChange={box.onInputChange}
            viewMode={viewMode}
            displayMapListToggle={box.shouldDisplayMapListToggle}
            toggleViewMode={search.toggleViewMode}
            mask={box.mask}
          />
          {!!box.notificationLabel && (
            <Notification
              type="info"
              trackingId="delivery-notify-search_info"
              label={box.notificationLabel}
              style={styles.notice}
            />
          )}
          <DeliveryAddressPredictions
            {...search}
            searchInput={searchInput}
            predictions={box.predictions}
            onSelectAddress={box.onSelectAddress}
            showFallbackSearchButton={box.showFallbackAddressSearchButton}
          />
          <DeliveryAddressErrorPanel
            {...search}
            searchInput={searchInput}
            currentComponent="DeliveryAddressSearch"
          />
        </>
      )}
      {search.isBusy && !box.shouldShowAddressSearch && <DeliverySearchProgress viewMode={viewMode} />}
      {box.shouldShowDeliveryAddressPreview && (
        <DeliveryPreviewListContainer
          viewMode={viewMode}
          deliveryAddressChange={search.deliveryAddressChange}
          nearbyLocation={location}
        />
      )}
    </ScrollArea>
  )
}

/**
 * The side space of the notice comes from one source at a time: over the map from the padding of
 * the content, and in the list from its own margin, because there the content has no side padding.
 */
const useStyles = createUseStyles(({ size }, viewMode: AddressViewMode) => ({
  // Over the map the padding leaves room for the shadows, which the scroll view would cut off.
  content: {
    gap: size[200],
    paddingTop: size[400],
    paddingBottom: size[200],
    paddingHorizontal: viewMode === 'Map' ? size[300] : 0,
  },
  notice: { width: 'auto', marginHorizontal: viewMode === 'Map' ? 0 : size[400] },
}))
