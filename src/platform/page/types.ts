import type { ViewStyle } from 'react-native'

/** The document around the app. Only a browser has one that can scroll. */
export type Page = {
  scrollOffset: () => { x: number; y: number }
  /** Stops the page from scrolling until the returned function is called. */
  lockScroll: () => () => void
  /** Takes a view out of the flow so that it stays put while the page scrolls. */
  pinnedToWindow: ViewStyle
}
