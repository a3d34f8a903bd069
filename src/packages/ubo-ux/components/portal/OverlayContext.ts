import { createContext } from 'react'
import type { PortalStore } from './portalStore'

/** The window that a component is drawn in: the app's own, or a dialog's. */
export type OverlayWindow = { store: PortalStore; rootHostId: string; depth: number }

export const OverlayContext = createContext<OverlayWindow | undefined>(undefined)
