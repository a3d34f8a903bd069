import { useTranslation } from 'react-i18next'
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CloseButton } from '#/components/buttons/CloseButton'
import { Markdown } from '#/packages/ubo-ux'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizeScale, textStyle } from '#/theme/typography'

type Props = {
  header: string
  /** Markdown. */
  content: string
  visible: boolean
  onDismiss: () => void
  testID: string
}

const heading = (size: number) => ({
  ...textStyle(size, 'bold').text,
  borderBottomWidth: 0,
  letterSpacing: 0,
  lineHeight: size * 1.3,
  marginVertical: 4,
  paddingTop: 0,
})

const HEADINGS = {
  h1: heading(fontSizeScale.xxl),
  h2: heading(fontSizeScale.xl),
  h3: heading(fontSizeScale.l),
}

/** A card that explains something. A tap anywhere but on its text closes it. */
export function PopupModal({ header, content, visible, onDismiss, testID }: Props) {
  const { t } = useTranslation('basket')
  const styles = useStyles()
  const id = `${testID}.popup-modal`

  return (
    <Modal
      testID={id}
      transparent
      animationType="fade"
      visible={visible}
      onRequestClose={onDismiss}
      aria-label={header}
    >
      <Pressable
        testID={`${id}.pressable`}
        accessible={false}
        tabIndex={-1}
        onPress={onDismiss}
        style={styles.backdrop}
      >
        <View testID="background-overlay" style={[StyleSheet.absoluteFill, styles.overlay]} />
        <View style={styles.card}>
          <Text role="heading" aria-label={header} style={styles.header}>
            {header}
          </Text>
          <ScrollView style={styles.body}>
            {/* Takes the touches on the text, which would otherwise reach the backdrop. */}
            <Pressable accessible={false} tabIndex={-1}>
              <Markdown value={content} styles={HEADINGS} />
            </Pressable>
          </ScrollView>
          <ActionButton
            testID={`.${id}.got-it-button`}
            text={t('Got it')}
            onPress={onDismiss}
            containerStyle={styles.button}
          />
          <CloseButton
            testID={`${id}.close-button`}
            label={t('Close', 'Close')}
            onPress={onDismiss}
            style={styles.close}
          />
        </View>
      </Pressable>
    </Modal>
  )
}

const useStyles = createUseThemedStyles(({ borderRadius, colours, fontSizes, fontWeights, spacing }) => ({
  backdrop: { flex: 1, justifyContent: 'center' },
  overlay: { backgroundColor: colours.black, opacity: 0.8 },
  card: { backgroundColor: colours.white, borderRadius, margin: 10, padding: spacing.extraLarge },
  header: {
    ...textStyle(fontSizes.cardTitle, fontWeights.callOutText).text,
    color: colours.black,
    marginBottom: spacing.medium,
    marginRight: 36,
  },
  body: { maxHeight: 400 },
  button: { marginTop: spacing.medium },
  close: { position: 'absolute', right: spacing.small, top: spacing.small },
}))
