/*
 * Holds the state of the modal sheet: whether it is open, its tracking id, its measured area and
 * the overrides of a scene. The scene itself lives in the navigation context, so `open` and
 * `close` change both together. The sheet is drawn only while it is open and its scene has
 * content.
 */
import { useEffect, useRef, useState } from 'react'
import type { LayoutRectangle } from 'react-native'
import useLatestCallback from 'use-latest-callback'
import { links } from '#/platform/links'
import { useModalNavigation } from '../contexts/AddressNavigationContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import type { ModalSheet } from '../contexts/ModalSheetContext'
import type { ModalSheetScene } from '../core/modalSheetScene'
import { useModalSheetContent } from './useModalSheetContent'
import { useSceneOverrides } from './useSceneOverrides'

/** Lets the press or the change of screen that asked for the sheet finish first, with any `hide` it brings. */
function afterInteraction(action: () => void) {
  requestAnimationFrame(action)
}

export function useModalSheetProvider(): ModalSheet {
  const { currentScene, sceneHistory, changeScene, clearSceneHistory, triggerPreviousScene } =
    useModalNavigation()
  const { setTempStateChangeOrderDetails } = useChangeOrderDetailsComponent()
  const overrides = useSceneOverrides(currentScene)
  const modalContent = useModalSheetContent({ scene: currentScene, pageTitleOverride: overrides.pageTitle })
  const [isOpen, setIsOpen] = useState(false)
  const [trackingId, setTrackingId] = useState('')
  const [safeAreaLayout, setSafeAreaLayout] = useState<LayoutRectangle>()
  // Kept in a ref because nothing drawn depends on it.
  const closeOverride = useRef<() => void>(undefined)

  const open = useLatestCallback((scene: ModalSheetScene, prevScenes?: ModalSheetScene[]) => {
    // Asking for the scene already on show keeps its history as it is; a hidden one goes through
    // and is shown again.
    if (isOpen && currentScene === scene) return

    setTrackingId(scene === 'ConfirmOrderDetails' ? 'order_details-confirm-modal' : 'address-search-modal')
    afterInteraction(() => {
      // Selections abandoned earlier may belong to an order that is long gone.
      if (scene === 'ChangeOrderDetails') setTempStateChangeOrderDetails()
      // With `TimedOrder` and `['ChangeOrderDetails']` the history holds two scenes, so `back` has
      // somewhere to go.
      changeScene({ scene, clearHistory: true, prevScenes })
      setIsOpen(true)
    })
  })

  const close = useLatestCallback(() => {
    // Runs before the resets, while the scene is still current.
    closeOverride.current?.()
    overrides.setPageTitle()
    overrides.setOverrideOnBackAction()
    // The next opening has to be measured again before a full height applies.
    setSafeAreaLayout(undefined)
    setIsOpen(false)
    clearSceneHistory()
  })

  // A link closes even a hidden sheet: it can start an order, over which the old scene must not return.
  const isInUse = isOpen || currentScene !== undefined
  // The value from `subscribe` serves as the cleanup. `close` keeps its identity between draws, so
  // only a change of `isInUse` subscribes anew.
  useEffect(() => (isInUse ? links.subscribe(close) : undefined), [isInUse, close])

  // For `back`, a scene's own action wins; otherwise it is offered only when an earlier scene
  // exists.
  return {
    currentScene,
    isChangingOrder: sceneHistory.includes('ChangeOrderDetails'),
    open,
    close,
    // Leaves the history and the overrides alone, so `show` brings the same scene back.
    hide: () => setIsOpen(false),
    show: () => afterInteraction(() => setIsOpen(true)),
    back: overrides.backAction ?? (sceneHistory.length > 1 ? triggerPreviousScene : undefined),
    setPageTitle: overrides.setPageTitle,
    setOverrideOnBackAction: overrides.setOverrideOnBackAction,
    setOverrideOnCloseAction: (action) => {
      closeOverride.current = action
    },
    modalContent,
    isOpen,
    displayModalSheetComponent: isOpen && modalContent !== undefined,
    displayCloseButton: modalContent?.displayCloseButton ?? false,
    safeAreaLayout,
    onSafeAreaLayoutChange: setSafeAreaLayout,
    trackingId,
  }
}
