/*
 * Hosts the Azure page in a web view and translates between props and page. Outward, changes to
 * centre, zoom and markers become injected calls, which send drops until the page has posted
 * map_ready. Inward, a message is parsed, checked against the schema and passed to its handler.
 * Readiness also reveals the view and freezes the page text.
 */
import { useRef, useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import * as v from 'valibot'
import { settings } from '#/platform/settings'
import { WebView } from '#/platform/web-view'
import type { WebViewHandle, WebViewMessage } from '#/platform/web-view/types'
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { useDeepChangeEffect } from '../core/useDeepChangeEffect'
import { azureMapPage, pageCall, pageMessageSchema } from './azureMapPage'
import type { MapMarkerLocation, MarkerEvent } from './mapViewProps'

type Props = {
  apiKey: string
  center: GeoLocation
  zoom: number
  markers?: readonly MapMarkerLocation[]
  mapContainerStyle?: StyleProp<ViewStyle>
  onMapLoad?: () => void
  onMapPress: (location: GeoLocation) => void
  onMarkerMove: (event: MarkerEvent) => void
  onMarkerSelect: (event: MarkerEvent) => void
}

export function AzureMapsWebView({ apiKey, center, zoom, markers, mapContainerStyle, ...handlers }: Props) {
  const { t } = useTranslation('delivery-address')
  const webView = useRef<WebViewHandle>(null)
  const [isReady, setIsReady] = useState(false)

  // A new page text reloads the map, so every later change travels as a call.
  const [page, setPage] = useState({ apiKey, center, zoom })
  // A key that changes before map_ready rebuilds the page with the centre and zoom of that moment;
  // afterwards the text stays as it is.
  if (!isReady && page.apiKey !== apiKey) setPage({ apiKey, center, zoom })
  const html = azureMapPage({ ...page, baseUrl: settings.AZURE_MAPS_URL, mapStyleMode: '' })

  function send(...call: Parameters<typeof pageCall>) {
    if (isReady) webView.current?.injectJavaScript(pageCall(...call))
  }

  // isReady is in the list so that the centre, dropped by send until now, goes out as soon as the
  // page can take it.
  useDeepChangeEffect([isReady, center], () => send('centerMapOnLocation', center))
  useDeepChangeEffect(zoom, () => zoom && send('setZoomLevel', zoom))
  // Runs after the centre effect, so the page's own framing of the markers has the last word: with
  // two markers it fits both.
  useDeepChangeEffect([isReady, markers], () => markers && send('setMapMarkers', markers))

  function handleMessage(text: string) {
    const message: unknown = JSON.parse(text)
    // JSON of the wrong shape is ignored, such as a map_press without a geolocation.
    if (!v.is(pageMessageSchema, message)) return
    switch (message.type) {
      case 'map_ready':
        handlers.onMapLoad?.()
        return setIsReady(true)
      case 'map_press':
        return handlers.onMapPress(message.geolocation)
      case 'marker_drag_end':
        return handlers.onMarkerMove({ markerId: message.markerId, location: message.geolocation })
      case 'marker_select':
        return handlers.onMarkerSelect({ markerId: message.markerId, location: message.geolocation })
    }
  }

  function receive({ data }: WebViewMessage) {
    // Catches text that is not JSON as well as errors thrown by the handlers.
    try {
      handleMessage(data)
    } catch (error) {
      console.warn('AzureMapsWebView - handleMessage error', error)
    }
  }

  return (
    <WebView
      ref={webView}
      testID="azure-map"
      aria-label={t('DeliveryMapLabel', 'Map')}
      source={{ html }}
      style={[mapContainerStyle, !isReady && styles.hidden]}
      onMessage={receive}
    />
  )
}

// iOS does not mount a view with `display: 'none'`, so its page would never load.
const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: 'none' } })
