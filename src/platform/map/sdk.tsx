/*
 * Adapts react-native-maps to the app's own map types. Props pass through by spreading, and the
 * explicit ones after the spread win; events are unwrapped so that callers receive plain
 * coordinates and sizes. Camera orders go the other way, from the caller's ref through a small
 * handle to the native view.
 */
import { useImperativeHandle, useRef } from 'react'
import NativeMapView, { Marker as NativeMarker, PROVIDER_GOOGLE } from 'react-native-maps'
import type { MapViewProps, MarkerProps } from './types'

export function MapView({ ref, onReady, onResize, onPress, 'aria-label': label, ...props }: MapViewProps) {
  const map = useRef<NativeMapView>(null)

  // Exposes three methods instead of the whole native view. Arguments are forwarded as they come,
  // durations and options included, and an order given while no native view is mounted is dropped.
  useImperativeHandle(ref, () => ({
    fitToCoordinates: (...move) => map.current?.fitToCoordinates(...move),
    animateToRegion: (...move) => map.current?.animateToRegion(...move),
    animateCamera: (...move) => map.current?.animateCamera(...move),
  }))

  return (
    <NativeMapView
      {...props}
      ref={map}
      provider={PROVIDER_GOOGLE}
      mapType="standard"
      accessibilityLabel={label}
      onMapReady={() => onReady?.()}
      onLayout={({ nativeEvent: { layout } }) => onResize?.({ width: layout.width, height: layout.height })}
      onPress={({ nativeEvent: { action, coordinate } }) => {
        // A press on a marker also reaches the map.
        if (action !== 'marker-press') onPress?.(coordinate)
      }}
    />
  )
}

/**
 * The coordinate of a finished drag comes from the native event; a press is passed on without its
 * event.
 */
export function Marker({ onPress, onDragEnd, 'aria-label': label, ...props }: MarkerProps) {
  return (
    <NativeMarker
      {...props}
      accessibilityLabel={label}
      onPress={() => onPress?.()}
      onDragEnd={({ nativeEvent }) => onDragEnd?.(nativeEvent.coordinate)}
    />
  )
}
