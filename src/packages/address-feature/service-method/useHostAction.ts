import { useModalSheet } from '../contexts/ModalSheetContext'
import type { HostAction } from '../host/hostServices'

/** Turns an action of the host into a press handler, which closes the sheet if the host asks for that. */
export function useHostAction() {
  const { isOpen, close } = useModalSheet()

  return (action: HostAction) => () => {
    if (action().shouldCloseModal && isOpen) close()
  }
}
