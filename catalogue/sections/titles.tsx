/*
 * Shows the scene title and the list title under each other with fixed sample texts, so that their
 * styles can be compared. It holds no state and loads no data itself; `Content` is handed to the
 * catalogue through `section`.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { SceneTitle } from '#/features/order-start/store-search/SceneTitle'
import { TitleLabel } from '#/packages/address-feature/components/TitleLabel'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

function Content() {
  return (
    <AppFrame>
      <ScrollView contentContainerStyle={styles.content}>
        <Example title="Scene title">
          <SceneTitle title="Find a store" />
        </Example>
        <Example title="List title">
          <TitleLabel label="Stores near you" />
        </Example>
      </ScrollView>
    </AppFrame>
  )
}

export const section: Section = { title: 'Titles', Content, fillsScreen: true }

const styles = StyleSheet.create({ content: { gap: 24, padding: 16 } })
