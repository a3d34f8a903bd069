import type { ComponentType } from 'react'
import type { SceneLayout } from '../contexts/ModalSheetContext'
import type { ModalSheetScene } from '../core/modalSheetScene'

const FULL_HEIGHT = { contentFill: 'FillToScreen' } as const
const AT_THE_TOP = { size: 'default', align: 'top' } as const

export const SHEET_SCENES: Record<ModalSheetScene, SceneLayout & { content?: ComponentType }> = {
  ServiceMethodSelection: {
    sheetDisplaySettings: { contentFill: 'fillToContent' },
    modalDisplaySettings: AT_THE_TOP,
  },
  Delivery: {
    sheetDisplaySettings: FULL_HEIGHT,
    modalDisplaySettings: { size: 'fitToContent', align: 'top' },
    scrollingDisabled: true,
  },
  PickupStoreSearchFeature: {
    sheetDisplaySettings: FULL_HEIGHT,
    modalDisplaySettings: AT_THE_TOP,
  },
  TimedOrder: {
    sheetDisplaySettings: FULL_HEIGHT,
    modalDisplaySettings: AT_THE_TOP,
  },
  ConfirmOrderDetails: {},
  ChangeOrderDetails: {
    modalDisplaySettings: AT_THE_TOP,
    displayCloseButton: true,
  },
  AdditionalDetails: {
    sheetDisplaySettings: FULL_HEIGHT,
    displayCloseButton: true,
  },
}
