/*
 * Draws a small line of text that acts as a button and passes its text to useCopy, which fills the
 * clipboard and shows an alert. An empty text appears as '--', so the line stays visible.
 */
import { Text } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { createUseStyles } from '#/packages/ubo-ux'
import { useCopy } from './useCopy'

/** Small print that support may ask for: a press copies it. */
export function CopyableLine({ text, testID }: { text: string; testID: string }) {
  const copy = useCopy()
  const styles = useStyles()

  return (
    <Touchable role="button" style={styles.line} onPress={() => copy(text)}>
      <Text testID={testID} style={styles.text}>
        {text || '--'}
      </Text>
    </Touchable>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  line: { paddingHorizontal: size[400], paddingVertical: size[100] },
  text: { ...text.body.sm.book, color: colors.content.secondary },
}))
