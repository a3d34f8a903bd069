/*
 * Puts an offer in a transparent modal over a dark overlay that covers the screen. The props pass
 * straight through to Offer, whose buttons report either answer.
 */
import { Modal, Pressable, StyleSheet, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from '#/platform/safe-area'
import { spacing } from '#/theme/standardTheme'
import { Offer, type OfferProps } from './Offer'

type Props = OfferProps & { testID?: string }

/** Shows for as long as it is mounted. It only reports the answer: adding is the caller's job. */
export function OfferPopup({ testID, ...props }: Props) {
  // The system's request to close and a press beside the offer both count as a dismissal, the same
  // as the button that declines.
  const dismiss = () => props.onDismiss(props.offer)

  return (
    <Modal
      testID="offer-popup-modal"
      aria-label={props.offer.media.name}
      animationType="fade"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={dismiss}
    >
      <SafeAreaProvider testID={testID} initialMetrics={initialWindowMetrics}>
        <SafeAreaView testID="background-overlay" style={styles.overlay}>
          <Pressable
            testID="offer-popup-modal-pressable"
            accessible={false}
            tabIndex={-1}
            onPress={dismiss}
            style={styles.backdrop}
          />
          <View testID="offer-display" style={styles.display}>
            <Offer {...props} />
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  )
}

/**
 * The backdrop fills the overlay and is drawn before the offer, so it lies underneath and gets
 * only the presses that miss the offer. The display may shrink, which lets a long offer scroll
 * instead of running off the screen.
 */
const styles = StyleSheet.create({
  overlay: { backgroundColor: 'rgba(0, 0, 0, 0.8)', flex: 1, justifyContent: 'center' },
  backdrop: {
    bottom: 0,
    left: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  display: { flexShrink: 1, margin: spacing.medium },
})
