/*
 * Holds the id of the active overlay and the content to draw for it. A component calls
 * `showOverlay` with its id and `setOverlayPortalContent` with what to draw; while an id is set,
 * the provider lays a blurred backdrop over its children and the content above that. A press on
 * the backdrop clears the id.
 */
import { BlurView } from 'expo-blur'
import noop from 'lodash/noop'
import { createContext, use, useState, type PropsWithChildren, type ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { useBackButton } from '#/platform/back-button/useBackButton'

type Spotlight = {
  /** Drawn above the blur while an overlay is active. */
  overlayPortalContent: ReactNode
  setOverlayPortalContent: (content: ReactNode) => void
  isSpotlightOn: (id: string) => boolean
  showOverlay: (id: string) => void
  hideOverlay: () => void
}

const SpotlightContext = createContext<Spotlight>({
  overlayPortalContent: null,
  setOverlayPortalContent: noop,
  isSpotlightOn: () => false,
  showOverlay: noop,
  hideOverlay: noop,
})

/** Dims the whole app to put one thing in the spotlight. */
export function SpotlightProvider({ children }: PropsWithChildren) {
  const [activeId, showOverlay] = useState<string>()
  const [overlayPortalContent, setOverlayPortalContent] = useState<ReactNode>(null)
  // Compared with undefined, so an empty string would still count as an active id.
  const isActive = activeId !== undefined

  // Clears only the id. The content stays in state, undrawn, until it is replaced.
  const hideOverlay = () => showOverlay(undefined)
  const isSpotlightOn = (id: string) => id === activeId

  // The handler returns true and leaves the overlay as it is.
  useBackButton(() => true, isActive)

  return (
    <SpotlightContext
      value={{ overlayPortalContent, setOverlayPortalContent, isSpotlightOn, showOverlay, hideOverlay }}
    >
      {children}
      {isActive && (
        <>
          <Pressable
            testID="spotlight-backdrop"
            accessible={false}
            onPress={hideOverlay}
            style={StyleSheet.absoluteFill}
          >
            <BlurView tint="dark" intensity={40} style={StyleSheet.absoluteFill} />
          </Pressable>
          {overlayPortalContent}
        </>
      )}
    </SpotlightContext>
  )
}

export const useSpotlight = () => use(SpotlightContext)
