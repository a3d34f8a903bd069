import type { ComponentProps } from 'react'
import { Card } from '../components/Card'
import type { AddressViewMode } from '../core/address'

/** Over the map, content needs a card behind it. In the list view it stands on its own. */
export function CardOverMap({
  viewMode,
  ...card
}: ComponentProps<typeof Card> & { viewMode: AddressViewMode }) {
  return viewMode === 'List' ? card.children : <Card {...card} />
}
