/*
 * Shows the error scene and, under it, a screen sheet with one line of text, both inside a single
 * app frame; the scene's reset callback does nothing, so the error stays on display.
 */
import noop from 'lodash/noop'
import { StyleSheet, View } from 'react-native'
import { ScreenSheet } from '#/components/screen/ScreenSheet'
import { StandardText } from '#/components/text/StandardText'
import { ErrorScene } from '#/navigation/error/ErrorScene'
import { AppFrame } from '../AppFrame'
import type { Section } from '../Section'

function Content() {
  return (
    <AppFrame>
      <ErrorScene resetError={noop} />
      <View style={styles.half}>
        <ScreenSheet>
          <StandardText text="A screen as a sheet" fontSize="22" weight="semibold" />
        </ScreenSheet>
      </View>
    </AppFrame>
  )
}

export const section: Section = { title: 'Error screen and screen sheet', Content, fillsScreen: true }

/**
 * Confines the sheet to a strip 220 high below the scene.
 */
const styles = StyleSheet.create({ half: { height: 220 } })
