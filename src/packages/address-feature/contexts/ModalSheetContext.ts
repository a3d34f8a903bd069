import { type ComponentType, createContext } from 'react'
import type { LayoutRectangle } from 'react-native'
import type { ModalSheetScene } from '../core/modalSheetScene'
import { useProvided } from './useProvided'

export type SceneLayout = {
  /** On a phone. */
  sheetDisplaySettings?: { contentFill: 'FillToScreen' | 'fillToContent' }
  /** On a wider screen. */
  modalDisplaySettings?: { size: 'default' | 'fitToContent'; align: 'top' }
  scrollingDisabled?: boolean
  displayCloseButton?: boolean
}

export type ModalContent = SceneLayout & { title: string; content: ComponentType }

/** The operations keep their identity, except `back`. */
export type ModalSheet = {
  currentScene: ModalSheetScene | undefined
  /** The sheet shows "ChangeOrderDetails", or a scene that was opened from it. */
  isChangingOrder: boolean
  open: (scene: ModalSheetScene, prevScenes?: ModalSheetScene[]) => void
  /** Forgets the scenes. */
  close: () => void
  /** Keeps the scenes for `show`. */
  hide: () => void
  show: () => void
  back: (() => void) | undefined
  /** Lasts until the scene changes. */
  setPageTitle: (title?: string) => void
  /** Lasts until the scene changes. */
  setOverrideOnBackAction: (action?: () => void) => void
  /** Runs before each close, until its owner clears it. */
  setOverrideOnCloseAction: (action?: () => void) => void
  modalContent: ModalContent | undefined
  isOpen: boolean
  displayModalSheetComponent: boolean
  displayCloseButton: boolean
  safeAreaLayout: LayoutRectangle | undefined
  onSafeAreaLayoutChange: (layout: LayoutRectangle) => void
  trackingId: string
}

export const ModalSheetContext = createContext<ModalSheet | undefined>(undefined)

export const useModalSheet = () => useProvided(ModalSheetContext)
