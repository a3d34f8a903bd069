/*
 * Puts the alert, location, back button and web view services on one screen and records what they
 * report. Buttons either call a service or replace `source`, which makes the web view load
 * something else; the callbacks of the view and the alert feed `log`. The list of events keeps
 * growing in state, and the last six are printed under the view. `view` is the handle for commands
 * to the page, and is null until the view has mounted.
 */
import { useRef, useState } from 'react'
import { Button, StyleSheet, Text, View } from 'react-native'
import { alerts } from '#/platform/alerts'
import { useBackButton } from '#/platform/back-button/useBackButton'
import { DeviceFrame } from '#/platform/device-frame'
import { location } from '#/platform/location'
import { WebView } from '#/platform/web-view'
import type { WebViewHandle, WebViewSource } from '#/platform/web-view/types'
import type { Section } from '../Section'

/**
 * The trailing slash lets the Fragment button append `#changed` directly, so pressing it after
 * Site changes the fragment and leaves the rest of the address alone.
 */
const SITE = 'http://localhost:4101/'
/**
 * This runs inside the loaded page, so `location` here is the page's own and not the service
 * imported above.
 */
const INJECTED_SCRIPT = 'ReactNativeWebView.postMessage("injected at " + location.pathname)'
/**
 * The page reads `window.greeting`, which `startScript` sets. It posts "inline ciao" only if that
 * script has run before this one; otherwise the message ends in "undefined".
 */
const INLINE_PAGE = `<!doctype html><h1>Inline page</h1>
<script>window.ReactNativeWebView.postMessage('inline ' + window.greeting)</script>`

function DeviceServices() {
  const view = useRef<WebViewHandle>(null)
  const [source, setSource] = useState<WebViewSource>({ html: INLINE_PAGE })
  const [events, setEvents] = useState<string[]>([])
  // The updater form matters because web view messages and the location answer arrive later:
  // appending to a captured `events` could lose entries logged in between.
  const log = (event: string) => setEvents((earlier) => [...earlier, event])

  // Returns true whether or not the page had anywhere to go back to.
  useBackButton(() => {
    view.current?.goBack()
    return true
  })

  const showAlert = () =>
    alerts.show('Start again?', 'Your order will be emptied.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Restart', style: 'destructive', onPress: () => log('restarted') },
    ])
  const askForLocation = async () => log(`location ${await location.requestPermission()}`)

  return (
    <DeviceFrame>
      <View style={styles.actions}>
        <Button title="Alert" onPress={showAlert} />
        <Button title="Location" onPress={askForLocation} />
        <Button title="Site" onPress={() => setSource({ uri: SITE })} />
        <Button title="Fragment" onPress={() => setSource({ uri: `${SITE}#changed` })} />
        <Button title="Inject" onPress={() => view.current?.injectJavaScript(INJECTED_SCRIPT)} />
        <Button title="Post" onPress={() => view.current?.postMessage('hello')} />
      </View>
      <WebView
        ref={view}
        testID="web-view"
        source={source}
        startScript="window.greeting = 'ciao'"
        shouldLoad={({ url }) => !url.includes('refused')}
        onMessage={({ data, origin }) => log(`${origin}: ${data}`)}
        onNavigationStateChange={({ url }) => {
          // Navigation passes through untouched unless the address contains "stopped".
          // `shouldLoad` is separate: it turns down addresses with "refused" by returning false,
          // and logs nothing itself.
          if (!url.includes('stopped')) return
          view.current?.stopLoading()
          log('stopped')
        }}
        onOpenWindow={(url) => log(`window ${url}`)}
        onError={({ url }) => log(`failed ${url}`)}
      />
      <Text testID="events" style={styles.events}>
        {events.slice(-6).join('\n')}
      </Text>
    </DeviceFrame>
  )
}

export const section: Section = { title: 'Device services', Content: DeviceServices, fillsScreen: true }

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 8 },
  events: { height: 130, padding: 8 },
})
