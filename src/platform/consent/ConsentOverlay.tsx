import xor from 'lodash/xor'
import { useState, useSyncExternalStore } from 'react'
import { Pressable, StyleSheet, Switch, Text, View } from 'react-native'
import { localConsent, OPTIONAL_CATEGORIES } from './localConsent'

/** The stand-in's banner, and the tab that reopens it so that a choice can be changed. */
export function ConsentOverlay() {
  const { isStarted, isBannerOpen, granted } = useSyncExternalStore(localConsent.subscribe, localConsent.get)

  if (isBannerOpen) return <Banner granted={granted ?? []} />
  if (!isStarted || !granted) return null
  return (
    <Pressable
      role="button"
      aria-label="Privacy settings"
      style={styles.tab}
      onPress={localConsent.openBanner}
    >
      <Text style={styles.buttonLabel}>›</Text>
    </Pressable>
  )
}

function Banner({ granted }: { granted: string[] }) {
  const [chosen, setChosen] = useState(granted)
  const answers = [
    { label: 'Accept all', ids: OPTIONAL_CATEGORIES.map(({ id }) => id) },
    { label: 'Reject all', ids: [] },
    { label: 'Save my choices', ids: chosen },
  ]

  return (
    <View style={styles.backdrop}>
      <View role="dialog" aria-label="Your privacy" aria-modal style={styles.banner}>
        <Text role="heading" style={styles.title}>
          Your privacy
        </Text>
        <Text style={styles.text}>Choose what we may use to improve the app and tailor our offers.</Text>
        {OPTIONAL_CATEGORIES.map(({ id, label }) => (
          <View key={id} style={styles.category}>
            <Text style={styles.text}>{label}</Text>
            <Switch
              aria-label={label}
              value={chosen.includes(id)}
              onValueChange={() => setChosen(xor(chosen, [id]))}
            />
          </View>
        ))}
        {answers.map(({ label, ids }) => (
          <Pressable key={label} role="button" style={styles.button} onPress={() => localConsent.answer(ids)}>
            <Text style={styles.buttonLabel}>{label}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

const INK = '#1f2933'

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, justifyContent: 'flex-end', backgroundColor: '#00000066' },
  banner: {
    gap: 12,
    padding: 20,
    paddingBottom: 36,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'white',
  },
  title: { color: INK, fontSize: 20, fontWeight: '700' },
  text: { color: INK, fontSize: 15 },
  category: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
  button: { alignItems: 'center', padding: 13, borderRadius: 8, backgroundColor: INK },
  buttonLabel: { color: 'white', fontSize: 15, fontWeight: '600' },
  tab: {
    position: 'absolute',
    left: 0,
    top: '50%',
    width: 14,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: INK,
  },
})
