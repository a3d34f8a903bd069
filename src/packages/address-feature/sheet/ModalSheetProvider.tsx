import { Fragment, type PropsWithChildren } from 'react'
import { ModalSheetContext } from '../contexts/ModalSheetContext'
import { useDetectPlatform } from '../host/useDetectPlatform'
import { GoogleMapsLoaderProvider } from '../maps/GoogleMapsLoaderProvider'
import { ModalSheetHost } from './ModalSheetHost'
import { useModalSheetProvider } from './useModalSheetProvider'

export function ModalSheetProvider({ children }: PropsWithChildren) {
  const sheet = useModalSheetProvider()
  const MapsLoader = useDetectPlatform().platform === 'web' ? GoogleMapsLoaderProvider : Fragment

  return (
    <ModalSheetContext value={sheet}>
      <MapsLoader>
        <ModalSheetHost />
        {children}
      </MapsLoader>
    </ModalSheetContext>
  )
}
