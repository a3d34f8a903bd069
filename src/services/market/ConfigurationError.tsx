import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { splash } from '#/platform/splash'

/** Shown before any translation can load, so its text is English. */
export function ConfigurationError({ detail }: { detail: string }) {
  // Navigation, which normally takes the splash down, will never start.
  useEffect(() => void splash.hide(), [])

  return (
    <View style={styles.page}>
      <Text role="alert" style={styles.message}>
        Sorry, the app could not start. Please update or reinstall it.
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
