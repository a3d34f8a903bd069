import { use, useId } from 'react'
import { HostLayer } from './HostLayer'
import { OverlayContext } from './OverlayContext'

type Props = { name: string }

/** Draws, over its whole parent, what portals send to `name`. Touches beside that content pass through. */
export function PortalHost({ name }: Props) {
  const overlayWindow = use(OverlayContext)
  const id = useId()

  if (!overlayWindow) return null
  return <HostLayer store={overlayWindow.store} id={id} name={name} depth={overlayWindow.depth} />
}
