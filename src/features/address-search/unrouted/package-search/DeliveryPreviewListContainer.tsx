/*
 * Feeds the groups from the preview hook into ListGroup, which reports the id of a tapped line
 * back to that hook.
 */
import {
  useDeliveryPreviewListContainer,
  type PreviewListProps,
} from '#/packages/address-feature/delivery-search/preview/useDeliveryPreviewListContainer'
import { ListGroup } from './list-group/ListGroup'
import { toAppIcon } from './toAppIcon'

/** The addresses that need no typing: where the device is, and those used before. */
export function DeliveryPreviewListContainer(props: PreviewListProps) {
  const preview = useDeliveryPreviewListContainer(props)
  if (!preview.showDeliveryPreviewList) return null

  // Groups and lines are copied with the translated icon instead of being changed in place, as the
  // originals belong to the hook.
  const items = preview.deliveryAddressListGroup.items.map((group) => ({
    ...group,
    items: group.items.map((line) => ({ ...line, icon: toAppIcon(line.icon) })),
  }))

  return (
    <ListGroup
      testID="delivery-preview-list"
      data={{ items }}
      itemLoadingKey={preview.selectedAddressKey ?? ''}
      onItemSelect={preview.onDeliveryAddressSelect}
    />
  )
}
