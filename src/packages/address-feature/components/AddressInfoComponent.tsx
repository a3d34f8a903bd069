/*
 * Shows an address as a list row with a location icon, its display title and its subtitle, and
 * renders nothing as long as there is no address.
 */
import { ListItem } from '#/packages/ubo-ux'
import type { Address } from '../core/address'

type Props = { address?: Pick<Address, 'displayAddress'>; testID?: string }

export function AddressInfoComponent({ address, testID }: Props) {
  if (!address) return null

  return (
    <ListItem
      trackingId="address-view-info"
      testID={testID}
      accessibilityRole="group"
      media="location-on"
      mediaFilled
      mediaColor="brandAlt"
      label={address.displayAddress.title}
      text={address.displayAddress.subtitle}
    />
  )
}
