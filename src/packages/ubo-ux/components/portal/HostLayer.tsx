/*
 * Registers a host in the portal store for as long as it is mounted and draws the entries that the
 * store assigns to it.
 */
import { Fragment, useLayoutEffect, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { entriesOfHost, type PortalStore } from './portalStore'

type Props = { store: PortalStore; id: string; name: string; depth: number }

export function HostLayer({ store, id, name, depth }: Props) {
  // The filter runs outside the snapshot because it builds a new array on each call, which React
  // would take for endless change.
  const entries = entriesOfHost(useSyncExternalStore(store.subscribe, store.getState), id)

  useLayoutEffect(() => {
    store.addHost({ id, name, depth })
    return () => store.removeHost(id)
  }, [store, id, name, depth])

  if (entries.length === 0) return null
  return (
    <View style={styles.layer}>
      {entries.map((entry) => (
        <Fragment key={entry.id}>{entry.content}</Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
})
