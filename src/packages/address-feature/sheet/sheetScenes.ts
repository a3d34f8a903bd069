/*
 * Maps each scene name to the component that draws it and to its layout. `useModalSheetContent`
 * looks up the current scene here and adds a title. `ModalSheetHost` then reads the sheet settings
 * on a phone and the modal settings on anything wider.
 */
import type { ComponentType } from 'react'
import type { SceneLayout } from '../contexts/ModalSheetContext'
import type { ModalSheetScene } from '../core/modalSheetScene'
import { DeliveryAddressAdditionalDetailsScene } from '../delivery-search/additional-details/DeliveryAddressAdditionalDetailsScene'
import { DeliveryAddressSearchModalSceneContainer } from '../delivery-search/scenes/DeliveryAddressSearchModalSceneContainer'
import { ChangeOrderDetailsScene } from '../order-details/ChangeOrderDetailsScene'
import { ConfirmOrderDetailsScene } from '../order-details/ConfirmOrderDetailsScene'
import { OrderTimeSceneContainer } from '../order-time/OrderTimeSceneContainer'
import { PickupStoreSearchScene } from '../pickup/PickupStoreSearchScene'
import { ServiceMethodSelectionContainer } from '../service-method/ServiceMethodSelectionContainer'

/**
 * The host compares this literal exactly, and any other value leaves the sheet fitted to its
 * content.
 */
const FULL_HEIGHT = { contentFill: 'FillToScreen' } as const
const AT_THE_TOP = { size: 'default', align: 'top' } as const

/**
 * `Record` turns a scene without an entry into a type error. What an entry leaves out falls back:
 * no `contentFill` fits the content, no `displayCloseButton` means no close action, and no
 * `scrollingDisabled` leaves scrolling on.
 */
export const SHEET_SCENES: Record<ModalSheetScene, SceneLayout & { content: ComponentType }> = {
  ServiceMethodSelection: {
    content: ServiceMethodSelectionContainer,
    sheetDisplaySettings: { contentFill: 'fillToContent' },
    modalDisplaySettings: AT_THE_TOP,
  },
  Delivery: {
    content: DeliveryAddressSearchModalSceneContainer,
    sheetDisplaySettings: FULL_HEIGHT,
    modalDisplaySettings: { size: 'fitToContent', align: 'top' },
    scrollingDisabled: true,
  },
  PickupStoreSearchFeature: {
    content: PickupStoreSearchScene,
    sheetDisplaySettings: FULL_HEIGHT,
    modalDisplaySettings: AT_THE_TOP,
  },
  TimedOrder: {
    content: OrderTimeSceneContainer,
    sheetDisplaySettings: FULL_HEIGHT,
    modalDisplaySettings: AT_THE_TOP,
  },
  ConfirmOrderDetails: { content: ConfirmOrderDetailsScene },
  ChangeOrderDetails: {
    content: ChangeOrderDetailsScene,
    modalDisplaySettings: AT_THE_TOP,
    displayCloseButton: true,
  },
  AdditionalDetails: {
    content: DeliveryAddressAdditionalDetailsScene,
    sheetDisplaySettings: FULL_HEIGHT,
    displayCloseButton: true,
  },
}
