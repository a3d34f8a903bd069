/*
 * Creates the sheet state, shares it through context and draws the sheet's host beside the
 * children.
 */
import { Fragment, type PropsWithChildren } from 'react'
import { ModalSheetContext } from '../contexts/ModalSheetContext'
import { useDetectPlatform } from '../host/useDetectPlatform'
import { GoogleMapsLoaderProvider } from '../maps/GoogleMapsLoaderProvider'
import { ModalSheetHost, type ModalSheetHostProps } from './ModalSheetHost'
import { useModalSheetProvider } from './useModalSheetProvider'

export function ModalSheetProvider({ SceneBoundary, children }: PropsWithChildren<ModalSheetHostProps>) {
  const sheet = useModalSheetProvider()
  // On the web the loader wraps the host and the children, so both can use the maps; elsewhere
  // `Fragment` adds nothing.
  const MapsLoader = useDetectPlatform().platform === 'web' ? GoogleMapsLoaderProvider : Fragment

  return (
    <ModalSheetContext value={sheet}>
      <MapsLoader>
        <ModalSheetHost SceneBoundary={SceneBoundary} />
        {children}
      </MapsLoader>
    </ModalSheetContext>
  )
}
