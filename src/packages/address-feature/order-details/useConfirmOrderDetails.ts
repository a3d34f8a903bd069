import { useModalSheet } from '../contexts/ModalSheetContext'
import { useLovable } from '../host/useLovable'

export function useConfirmOrderDetails() {
  const isLovable = useLovable()
  const { open } = useModalSheet()

  /** Shows a returning customer the details that their order was started with. */
  function displayConfirmOrderDetails(shouldShow: boolean, afterOpen?: () => void) {
    if (!isLovable || !shouldShow) return
    open('ConfirmOrderDetails')
    afterOpen?.()
  }

  return { displayConfirmOrderDetails }
}
