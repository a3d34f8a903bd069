import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import type { ModalSheetScene } from '#/packages/address-feature/core/modalSheetScene'
import { system } from '#/platform/system'
import { useOneTrust } from '#/reporting/consent/ConsentContext'
import { useConfig } from '#/services/market/ConfigContext'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'

export type HomeParams = { deepLinkUrl?: string }

const READY_POLL_MS = 100
/** iOS cannot present a sheet while a screen is still sliding in or out. */
const OPENING_DELAY_MS = { ios: 500, android: 1 }

function sceneForLink(link = ''): ModalSheetScene | undefined {
  if (link.includes('store-search') || link.includes('pickup')) return 'PickupStoreSearchFeature'
  return link.includes('delivery') ? 'Delivery' : undefined
}

/** Gives the function that calls the action off. */
function afterNavigationSettles(action: () => void) {
  let timer: ReturnType<typeof setTimeout>
  function wait() {
    timer = navigationRef.isReady()
      ? setTimeout(action, OPENING_DELAY_MS[system.os])
      : setTimeout(wait, READY_POLL_MS)
  }
  wait()
  return () => clearTimeout(timer)
}

/** Keeps the address sheet up for as long as home is in front, and out of the way of everything else. */
export function useHomeSheet(): void {
  const { currentScene, isChangingOrder, isOpen, open, show, hide, close } = useModalSheet()
  const deepLinkUrl = useRoute<RouteProp<{ home: HomeParams | undefined }>>().params?.deepLinkUrl
  const hasMarket = useConfig().country !== null
  const { isShowingUI } = useOneTrust()
  const isInFront = useIsFocused() && !isShowingUI
  const hasOrder = useAppSelector(selectBasketHeaderData) !== undefined

  // Home can take the menu's place while the menu's sheet is up, and an order can expire before it has a time.
  const hasOwnScene =
    currentScene !== undefined &&
    currentScene !== 'ConfirmOrderDetails' &&
    !isChangingOrder &&
    (currentScene !== 'TimedOrder' || hasOrder)
  const isSheetUp = isOpen && hasOwnScene

  const present = useEffectEvent(() => {
    const linkedScene = sceneForLink(deepLinkUrl)
    if (!hasMarket) navigate('selectCountry')
    else if (linkedScene) open(linkedScene, ['ServiceMethodSelection'])
    else if (hasOwnScene) show()
    else open('ServiceMethodSelection')
  })

  // Brings the sheet back even after a link that closed it and led nowhere: without it, home is a dead end.
  useEffect(() => {
    if (isInFront && !isSheetUp) return afterNavigationSettles(() => present())
  }, [isInFront, isSheetUp, deepLinkUrl])

  useEffect(() => (isInFront ? hide : undefined), [isInFront, deepLinkUrl, hide])
  useEffect(() => close, [close])
}
