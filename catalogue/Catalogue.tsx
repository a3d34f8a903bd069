/*
 * Shows one section chosen by the `section` query parameter, or a list of links when the name is
 * absent or unknown. The files in the sections folder are the list, so a new file there appears
 * without being registered.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { KitFrame } from './KitFrame'
import type { Section } from './Section'

const files = require.context('./sections', false, /\.tsx$/)
/**
 * Strips both ends of a key: `./address-maps.tsx` becomes `address-maps`, the form used in links.
 */
const names = files.keys().map((file) => file.replace(/^\.\/|\.tsx$/g, ''))

/**
 * Throws for a name without a file, so `Catalogue` checks `names` first.
 */
const sectionNamed = (name: string) => files<{ section: Section }>(`./${name}.tsx`).section

function Contents() {
  return (
    <nav aria-label="Sections" style={{ font: '17px/2 system-ui', overflow: 'auto', padding: 24 }}>
      <h1>Catalogue</h1>
      {names.map((name) => (
        <a key={name} href={`?section=${name}`} style={{ display: 'block' }}>
          {sectionNamed(name).title}
        </a>
      ))}
    </nav>
  )
}

export function Catalogue() {
  const name = new URLSearchParams(window.location.search).get('section')
  if (!name || !names.includes(name)) return <Contents />

  const { Content, fillsScreen } = sectionNamed(name)
  return (
    <KitFrame>
      <View testID="catalogue-section" style={styles.section}>
        {fillsScreen ? (
          <Content />
        ) : (
          <ScrollView contentContainerStyle={styles.examples}>
            <Content />
          </ScrollView>
        )}
      </View>
    </KitFrame>
  )
}

const styles = StyleSheet.create({
  section: { backgroundColor: 'white', flex: 1 },
  examples: { gap: 24, padding: 16 },
})
