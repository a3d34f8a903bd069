/*
 * Renders the basket's sign-up card from a view model that holds its texts and handlers. The card
 * is collapsible and offers two ways on: a main button for creating an account and a plain text
 * button for logging in. It brings its own theme provider, so it can be placed outside one.
 */
import { StyleSheet, View } from 'react-native'
import { LoyaltyButton } from '../elements/LoyaltyButton'
import { LoyaltyText } from '../elements/LoyaltyText'
import { LoyaltyTitledCard } from '../elements/LoyaltyTitledCard'
import { LoyaltyThemeProvider } from '../theme/LoyaltyThemeProvider'
import { BasketRewardsIcon } from './BasketRewardsIcon'
import type { BasketRewardsViewModel } from './signUpViewModels'

/** Invites a guest to join the programme, or to log in. */
export function BasketRewards({ viewModel }: { viewModel: BasketRewardsViewModel }) {
  // For a logged-in customer the view model sets `hidden`, and nothing is rendered, not even an
  // empty frame.
  if (viewModel.hidden) return null

  return (
    <LoyaltyThemeProvider>
      <LoyaltyTitledCard collapsible title={viewModel.title}>
        <View style={styles.pitch}>
          <BasketRewardsIcon />
          <LoyaltyText style={styles.description}>{viewModel.loggedOutDescription}</LoyaltyText>
        </View>
        <LoyaltyButton onClick={viewModel.onCreateAccountClick}>{viewModel.createAccountTitle}</LoyaltyButton>
        <View style={styles.login}>
          <LoyaltyText>{viewModel.bottomText}</LoyaltyText>
          <LoyaltyButton colors="textButton" onClick={viewModel.onLoginClick}>
            {viewModel.loginTitle}
          </LoyaltyButton>
        </View>
      </LoyaltyTitledCard>
    </LoyaltyThemeProvider>
  )
}

/**
 * These styles use no theme values, so a static sheet is enough. `flex: 1` makes the description
 * wrap beside the icon, and `flexWrap` lets the login button drop below its text on narrow
 * screens.
 */
const styles = StyleSheet.create({
  pitch: { alignItems: 'center', flexDirection: 'row' },
  description: { flex: 1, margin: 10 },
  login: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
})
