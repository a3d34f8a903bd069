/*
 * Draws the preview list on a card over the map, or nothing while the hook says not to show it.
 */
import { ListGroups } from '../../components/ListGroups'
import { CardOverMap } from '../CardOverMap'
import { type PreviewListProps, useDeliveryPreviewListContainer } from './useDeliveryPreviewListContainer'

export function DeliveryPreviewListContainer(props: PreviewListProps) {
  const { showDeliveryPreviewList, deliveryAddressListGroup, onDeliveryAddressSelect } =
    useDeliveryPreviewListContainer(props)
  // The hook has run by now, so a hidden list still looks up the current address.
  if (!showDeliveryPreviewList) return null

  return (
    <CardOverMap viewMode={props.viewMode}>
      <ListGroups
        testID="delivery-preview-list"
        items={deliveryAddressListGroup.items}
        onSelect={onDeliveryAddressSelect}
      />
    </CardOverMap>
  )
}
