import { type ReactNode, use, useId, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HostLayer } from './HostLayer'
import { OverlayContext } from './OverlayContext'
import { createPortalStore, ROOT_HOST } from './portalStore'

type Props = { children?: ReactNode }

/** Fills a window and draws the overlays opened in it above its children. Each dialog window has its own. */
export function OverlayProvider({ children }: Props) {
  const outer = use(OverlayContext)
  const [store] = useState(() => outer?.store ?? createPortalStore())
  const rootHostId = useId()
  const depth = outer ? outer.depth + 1 : 0

  return (
    <OverlayContext value={{ store, rootHostId, depth }}>
      <View style={styles.content}>{children}</View>
      <HostLayer store={store} id={rootHostId} name={ROOT_HOST} depth={depth} />
    </OverlayContext>
  )
}

const styles = StyleSheet.create({
  // A stacking context of its own, so that no z-index among the children can rise above the host.
  content: { flex: 1, zIndex: 0 },
})
