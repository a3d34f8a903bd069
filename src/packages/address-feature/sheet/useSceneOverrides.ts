import { useState } from 'react'
import type { ModalSheetScene } from '../core/modalSheetScene'

/** The title and the back action that a scene has put in place of the sheet's own. */
export function useSceneOverrides(scene: ModalSheetScene | undefined) {
  const [pageTitle, setPageTitle] = useState<string>()
  const [backAction, setBackAction] = useState<() => void>()
  const [owner, setOwner] = useState(scene)

  // Cleared while drawing: an effect would run after the new scene's, and undo what that has just set.
  if (owner !== scene) {
    setOwner(scene)
    setPageTitle(undefined)
    setBackAction(undefined)
  }

  return {
    pageTitle,
    backAction,
    setPageTitle: (title?: string) => setPageTitle(title),
    setOverrideOnBackAction: (action?: () => void) => setBackAction(() => action),
  }
}
