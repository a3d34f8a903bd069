import { useIsFocused } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import { ReturningCustomerContext } from '../ReturningCustomerContext'

/** The address sheet above the menu tabs: it greets a returning customer, and makes way for other routes. */
export function useMenuSheet(): void {
  const { owesConfirmation, settle } = use(ReturningCustomerContext)
  const [greets] = useState(owesConfirmation)
  const { currentScene, displayModalSheetComponent: isSheetUp, open, show, hide } = useModalSheet()
  const isFocused = useIsFocused()
  const hasGreeted = useRef(false)
  // A scene that home left behind is not ours to bring back.
  const isHiddenByUs = useRef(false)

  const followFocus = useEffectEvent((isInFront: boolean) => {
    settle()
    if (!isInFront) {
      isHiddenByUs.current = isSheetUp
      if (isSheetUp) hide()
    } else if (greets && !hasGreeted.current) {
      hasGreeted.current = true
      open('ConfirmOrderDetails')
    } else if (isHiddenByUs.current && currentScene) {
      show()
    }
  })
  useEffect(() => followFocus(isFocused), [isFocused])
}
