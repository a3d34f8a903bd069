import type { ComponentType } from 'react'

/** One page of the catalogue. Each file in `sections/` exports one as `section`. */
export type Section = {
  title: string
  Content: ComponentType
  /** Set for a section that lays out a whole screen itself, instead of scrolling with padding. */
  fillsScreen?: boolean
}
