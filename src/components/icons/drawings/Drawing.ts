import pickBy from 'lodash/pickBy'
import type { ComponentType } from 'react'

/** What a caller may pass to a drawing. Each drawing uses only what suits it. */
export type DrawingProps = {
  fill?: string
  width?: number
  height?: number
  stroke?: string
  opacity?: number
  scale?: number
  direction?: 'up' | 'right' | 'down' | 'left'
}

export type Drawing = ComponentType<DrawingProps>

/** Zero and the empty text count as not given. */
export function withDefaults<Defaults extends DrawingProps>(
  props: DrawingProps,
  defaults: Defaults,
): DrawingProps & Defaults {
  return { ...defaults, ...pickBy(props, Boolean) }
}
