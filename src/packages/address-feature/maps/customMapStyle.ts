/*
 * Builds the style rules that GoogleMaps hands to its map, from one helper for a single colour and
 * one for a fill and stroke pair. Rules apply in order, so the general road rules come before
 * those for arterial, highway and local roads, which refine them.
 */
import type { MapStyleRule } from '#/platform/map/types'

const paint = (featureType: string, elementType: string, color: string): MapStyleRule => ({
  featureType,
  elementType,
  stylers: [{ color }],
})

/**
 * Gives two rules, which is why the list below spreads its result.
 */
const shape = (featureType: string, fill: string, stroke: string) => [
  paint(featureType, 'geometry.fill', fill),
  paint(featureType, 'geometry.stroke', stroke),
]

/** Buildings stand out, so that customers can find their own; other businesses go unnamed. */
export const customMapStyle: MapStyleRule[] = [
  paint('landscape.man_made', 'geometry.fill', '#e6e6e6'),
  ...shape('landscape.man_made.building', '#D6D6D6', '#8F8F8F'),
  { featureType: 'poi.business', elementType: 'labels', stylers: [{ visibility: 'off' }] },
  ...shape('road', '#ffffff', '#dedede'),
  paint('road', 'labels.text.fill', '#000000'),
  paint('road', 'labels.text.stroke', '#ffffff'),
  ...shape('road.arterial', '#a3aed3', '#8893ae'),
  ...shape('road.highway', '#a3aed3', '#8893ae'),
  ...shape('road.local', '#ffffff', '#dedede'),
]
