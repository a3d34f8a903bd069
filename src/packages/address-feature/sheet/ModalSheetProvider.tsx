import type { PropsWithChildren } from 'react'
import { ModalSheetContext } from '../contexts/ModalSheetContext'
import { ModalSheetHost } from './ModalSheetHost'
import { useModalSheetProvider } from './useModalSheetProvider'

export function ModalSheetProvider({ children }: PropsWithChildren) {
  const sheet = useModalSheetProvider()

  return (
    <ModalSheetContext value={sheet}>
      <ModalSheetHost />
      {children}
    </ModalSheetContext>
  )
}
