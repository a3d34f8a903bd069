/*
 * Renders the auto-complete delivery scene without props inside the app frame, as a catalogue
 * section flagged to fill the screen.
 */
import { AutoCompleteDeliveryScene } from '#/features/address-search/unrouted/AutoCompleteDeliveryScene'
import { AppFrame } from '../AppFrame'
import type { Section } from '../Section'

function Content() {
  return (
    <AppFrame>
      <AutoCompleteDeliveryScene />
    </AppFrame>
  )
}

export const section: Section = {
  title: 'Delivery search with typed corrections',
  Content,
  fillsScreen: true,
}
