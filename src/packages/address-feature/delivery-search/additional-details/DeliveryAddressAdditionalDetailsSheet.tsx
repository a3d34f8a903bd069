import { ListItem } from '#/packages/ubo-ux'
import {
  type AdditionalDetailsSummaryProps,
  useDeliveryAddressAdditionalDetailsSheet,
} from './useDeliveryAddressAdditionalDetailsSheet'

type Props = AdditionalDetailsSummaryProps & { hasDivider?: boolean }

/** The row that sums up the details of the order's address, and opens the sheet to complete them. */
export function DeliveryAddressAdditionalDetailsSheet({ hasDivider, onAdditionalDetailsChange }: Props) {
  const { shouldHide, ...row } = useDeliveryAddressAdditionalDetailsSheet({ onAdditionalDetailsChange })
  if (shouldHide) return null

  return (
    <ListItem
      {...row}
      trackingId="address-change-additional_details"
      testID="address-details-summary"
      media="location-on"
      control="navigation"
      hasDivider={hasDivider}
    />
  )
}
