import noop from 'lodash/noop'
import { createContext } from 'react'
import type { ModalSheetScene } from '../core/modalSheetScene'
import { useProvided } from './useProvided'

/** On a screen each step opens a route of the host; in the sheet most of them change the scene. */
export type NavigationSteps = {
  navigateToTimedOrder: () => void
  navigateToFallbackDeliverySearch: () => void
  navigateToLegacyPickupSearch: () => void
  navigateToAutoCompletePickupSearch: () => void
  navigateToPickupStoreSearchFeature: () => void
  navigateToHome: () => void
  navigateToMenu: () => void
  navigateToDelivery: () => void
  navigateToTracker: (orderId: string) => void
  navigateToFallbackPickupSearch: () => void
}

export type SceneChange = {
  scene: ModalSheetScene
  clearHistory?: boolean
  /** The scenes to go back to, nearest first, in place of the history so far. */
  prevScenes?: ModalSheetScene[]
}

export type SceneNavigator = {
  currentScene: ModalSheetScene | undefined
  changeScene: (change: SceneChange) => void
  clearSceneHistory: () => void
  triggerPreviousScene: () => void
  /** Newest first. */
  sceneHistory: ModalSheetScene[]
  /** The sheet shows a scene that was opened from "ChangeOrderDetails". */
  isProcessingChangeOrderDetails: boolean
}

export type NavigationSource = { useNavigation: () => NavigationSteps } & Partial<SceneNavigator>

export const AddressNavigationContext = createContext<NavigationSource | undefined>(undefined)

const NO_SCENES: SceneNavigator = {
  currentScene: undefined,
  changeScene: noop,
  clearSceneHistory: noop,
  triggerPreviousScene: noop,
  sceneHistory: [],
  isProcessingChangeOrderDetails: false,
}

/** The sheet's scene navigator. A screen of the host has no scenes, whatever the sheet is doing. */
export function useModalNavigation(): NavigationSource & SceneNavigator {
  return { ...NO_SCENES, ...useProvided(AddressNavigationContext) }
}

export function useNavigation(): NavigationSteps {
  'use no memo' // The compiler cannot tell that a hook taken from a context is the same on every draw.
  return useProvided(AddressNavigationContext).useNavigation()
}
