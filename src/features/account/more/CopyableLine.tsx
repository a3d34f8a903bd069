import { useTranslation } from 'react-i18next'
import { Text } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { createUseStyles } from '#/packages/ubo-ux'
import { alerts } from '#/platform/alerts'
import { clipboard } from '#/platform/clipboard'

/** Small print that support may ask for: a press copies it. */
export function CopyableLine({ text, testID }: { text: string; testID: string }) {
  const { t } = useTranslation('more', { useSuspense: false })
  const styles = useStyles()

  function copy() {
    void clipboard.copy(text)
    alerts.show(t('copied to clipboard', '{{copiedText}} Copied to clipboard', { copiedText: text }))
  }

  return (
    <Touchable role="button" style={styles.line} onPress={copy}>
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
