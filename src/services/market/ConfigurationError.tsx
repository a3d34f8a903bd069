import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { splash } from '#/platform/splash'

const MESSAGE = 'Sorry, the app could not start. Please update or reinstall it.'

/** Shown before any translation can load, so its text is English. */
export function ConfigurationError({ detail }: { detail: string }) {
  // Navigation, which normally takes the splash down, will never start.
  useEffect(() => void splash.hide(), [])

  return (
    <View style={styles.page}>
      <SpokenMessage texts={[MESSAGE]} />
      <Text role="alert" style={styles.message}>
        {MESSAGE}
      </Text>
      <Text style={styles.detail}>{detail}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 16, padding: 32, backgroundColor: 'white' },
  message: { fontSize: 18, textAlign: 'center', color: 'black' },
  detail: { fontSize: 13, textAlign: 'center', color: 'dimgray' },
})
