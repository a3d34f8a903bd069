/*
 * Draws one sentence above a progress bar, both fed by the same view record. The sentence is also
 * the bar's label, so screen readers get the same message. A total above the minimum is passed on
 * as it is, and the bar shows it as full.
 */
import { View } from 'react-native'
import { useObserved } from '../data/observable'
import { LoyaltyProgressBar } from '../elements/LoyaltyProgressBar'
import { LoyaltyText } from '../elements/LoyaltyText'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'
import { LoyaltyThemeProvider } from '../theme/LoyaltyThemeProvider'
import type { CompletionTrackViewModel } from './createCompletionTrackViewModel'

/** How far the order is from earning points. */
export function CompletionTrack({ viewModel }: { viewModel: CompletionTrackViewModel }) {
  const styles = useStyles()
  const { hidden, text, amountNeededForReward, currentAmount } = useObserved(viewModel)
  // True while the rules load, when there is no rule, and for an order on another day. The hooks
  // above must run first in every case.
  if (hidden) return null

  return (
    <LoyaltyThemeProvider>
      <View style={styles.container}>
        <LoyaltyText style={styles.text}>{text}</LoyaltyText>
        <LoyaltyProgressBar label={text} max={amountNeededForReward} value={currentAmount} />
      </View>
    </LoyaltyThemeProvider>
  )
}

const useStyles = createUseLoyaltyStyles(({ dimensions: { spacing } }) => ({
  container: { padding: spacing.medium },
  text: { fontSize: 13, paddingBottom: spacing.small, textAlign: 'center' },
}))
