/*
 * Keeps the sheet's scenes as a history with the newest first, and turns the host's page
 * navigation into steps through them. A step adds a scene or leaves for a page of the host. While
 * a running order is being changed, the forward steps go back one scene instead.
 */
import { useState } from 'react'
import type {
  NavigationSource,
  NavigationSteps,
  SceneChange,
  SceneNavigator,
} from '../contexts/AddressNavigationContext'
import type { ModalSheetScene } from '../core/modalSheetScene'
import { useHostHook } from './useHostHook'

export type PageNavigationSource = { usePageNavigation: () => NavigationSteps }

function historyAfter(
  history: ModalSheetScene[],
  { scene, clearHistory = false, prevScenes = [] }: SceneChange,
): ModalSheetScene[] {
  // The same array comes back, whatever the other options say, so React sees no change.
  if (scene === history[0]) return history
  // `TimedOrder` with `prevScenes` of `['ChangeOrderDetails']` gives `['TimedOrder',
  // 'ChangeOrderDetails']`, whatever was there before.
  if (clearHistory || prevScenes.length > 0) return [scene, ...prevScenes]
  // Going to `TimedOrder` from `['Delivery', 'TimedOrder']` gives `['TimedOrder', 'Delivery']`, so
  // a scene is moved to the front rather than listed twice.
  return [scene, ...history.filter((earlier) => earlier !== scene)]
}

function useSceneNavigator(): SceneNavigator {
  const [sceneHistory, setSceneHistory] = useState<ModalSheetScene[]>([])

  // The summary alone, `['ChangeOrderDetails']`, does not count as processing a change;
  // `['TimedOrder', 'ChangeOrderDetails']` does.
  return {
    currentScene: sceneHistory[0],
    changeScene: (change) => setSceneHistory((history) => historyAfter(history, change)),
    clearSceneHistory: () => setSceneHistory([]),
    // Dropping the first entry uncovers the scene before it; an empty history stays empty.
    triggerPreviousScene: () => setSceneHistory((history) => history.slice(1)),
    sceneHistory,
    isProcessingChangeOrderDetails: sceneHistory.length > 1 && sceneHistory.includes('ChangeOrderDetails'),
  }
}

function useSheetSteps(scenes: SceneNavigator, page: NavigationSteps): NavigationSteps {
  const { changeScene, clearSceneHistory, triggerPreviousScene, isProcessingChangeOrderDetails } = scenes

  // Each edit of a running order ends back on the summary that it was opened from.
  const forward = (step: () => void) => (isProcessingChangeOrderDetails ? triggerPreviousScene : step)
  const toScene = (scene: ModalSheetScene) => () => changeScene({ scene })
  // Empties the history first, so no scene is current once the host's page opens.
  const leavingSheet = (step: () => void) => () => {
    clearSceneHistory()
    step()
  }

  return {
    navigateToTimedOrder: forward(toScene('TimedOrder')),
    navigateToFallbackDeliverySearch: leavingSheet(page.navigateToFallbackDeliverySearch),
    // The host's pickup searches have no scene. The history stays, for when the customer comes back.
    navigateToAutoCompletePickupSearch: forward(page.navigateToAutoCompletePickupSearch),
    navigateToLegacyPickupSearch: forward(page.navigateToLegacyPickupSearch),
    navigateToPickupStoreSearchFeature: forward(toScene('PickupStoreSearchFeature')),
    navigateToHome: leavingSheet(page.navigateToHome),
    navigateToMenu: forward(leavingSheet(page.navigateToMenu)),
    navigateToDelivery: forward(toScene('Delivery')),
    navigateToFallbackPickupSearch: page.navigateToFallbackPickupSearch,
    navigateToTracker: page.navigateToTracker,
  }
}

export function useModalSheetNavigation(host: PageNavigationSource): NavigationSource & SceneNavigator {
  const page = useHostHook(host.usePageNavigation)
  const scenes = useSceneNavigator()
  const steps = useSheetSteps(scenes, page)

  return { useNavigation: () => steps, ...scenes }
}
