import { createReducer } from '@reduxjs/toolkit'
import type { AuthMethod } from '../actions/accountActions'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'

type AccountState = {
  currentSignInProvider?: string
  authMethod?: AuthMethod
  authLocation?: string
}

export const accountReducer = createReducer<AccountState>({}, (builder) =>
  builder
    .addCase(rootActions.login, (_, { currentSignInProvider, authMethod, screen }) => ({
      currentSignInProvider,
      authMethod,
      authLocation: screen,
    }))
    // Sent at every launch with nothing but the customer id; signing out still needs the restored provider.
    .addCase(rootActions.migrateLogin, (state, { currentSignInProvider, authMethod, screen }) => {
      if (currentSignInProvider) state.currentSignInProvider = currentSignInProvider
      if (authMethod) state.authMethod = authMethod
      if (screen) state.authLocation = screen
    })
    .addMatcher(endsSession, () => ({})),
)
