/*
 * Renders the home page's sign-up card, with a title, a description and one button, from a view
 * model that supplies texts, handler and visibility.
 */
import { LoyaltyButton } from '../elements/LoyaltyButton'
import { LoyaltyText } from '../elements/LoyaltyText'
import { LoyaltyTitledCard } from '../elements/LoyaltyTitledCard'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'
import { LoyaltyThemeProvider } from '../theme/LoyaltyThemeProvider'
import type { HomeRewardsViewModel } from './signUpViewModels'

/** Invites a guest to join the programme. It overlaps the foot of the picture above it. */
export function HomeRewards({ viewModel }: { viewModel: HomeRewardsViewModel }) {
  // This hook must run before the early return, so that the order of hooks stays the same when
  // `hidden` changes. It also runs outside the provider below and gets the theme from the
  // context's default value.
  const styles = useStyles()
  if (viewModel.hidden) return null

  return (
    <LoyaltyThemeProvider>
      <LoyaltyTitledCard title={viewModel.title} style={styles.card}>
        <LoyaltyText style={styles.description}>{viewModel.createAccountDescription}</LoyaltyText>
        <LoyaltyButton colors="secondary" onClick={viewModel.onCreateAccountClick}>
          {viewModel.createAccountTitle}
        </LoyaltyButton>
      </LoyaltyTitledCard>
    </LoyaltyThemeProvider>
  )
}

/**
 * The negative top margin pulls the card 125 units upwards, over whatever is laid out before it.
 */
const useStyles = createUseLoyaltyStyles(({ dimensions }) => ({
  card: { borderRadius: 15, marginHorizontal: 0, marginTop: -125 },
  description: { paddingBottom: dimensions.spacing.small },
}))
