/*
 * Describes the data that ListGroup draws: groups with an optional title, each with its lines in
 * display order.
 */
import type { SvgIconName } from '#/components/icons/svgIcons'

export type ListGroupLineData = {
  id: string
  index: number
  title: string
  subtitle: string
  icon?: SvgIconName
  /** A chevron, or a distance in kilometres. */
  suffix?: 'caret' | number
}

export type ListGroupCollectionData = { title?: string; items: readonly ListGroupLineData[] }

export type ListGroupData = { items: readonly ListGroupCollectionData[] }
