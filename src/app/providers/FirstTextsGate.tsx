import { useState, type PropsWithChildren } from 'react'
import { useTranslation } from 'react-i18next'

/**
 * Holds its children back until the start-up texts have loaded. Left to suspend, they would be drawn twice,
 * and React keeps a fallback up for 300 ms however soon the texts come.
 */
export function FirstTextsGate({ children }: PropsWithChildren) {
  const { ready } = useTranslation('login', { useSuspense: false })
  const [isOpen, setIsOpen] = useState(false)
  if (ready && !isOpen) setIsOpen(true)

  return isOpen && children
}
