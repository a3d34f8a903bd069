/*
 * Renders the delivery address search component by itself, without props, inside the app frame, as
 * a section flagged to fill the screen.
 */
import { DeliveryAddressSearchAutoComplete } from '#/features/address-search/unrouted/DeliveryAddressSearchAutoComplete'
import { AppFrame } from '../AppFrame'
import type { Section } from '../Section'

function Content() {
  return (
    <AppFrame>
      <DeliveryAddressSearchAutoComplete />
    </AppFrame>
  )
}

export const section: Section = {
  title: "The package's delivery search in the app's look",
  Content,
  fillsScreen: true,
}
