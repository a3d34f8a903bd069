/*
 * Turns the app's account and debug actions into the shape the package's sheet expects. Each
 * action is wrapped by `keepingSheet`, so pressing it runs the app's code and then tells the sheet
 * to stay open.
 */
import { useAccountActions } from '#/features/auth/useAccountActions'
import type { AccountLogin, DebugAccess, HostAction } from '#/packages/address-feature/host/hostServices'
import { useDebugActionHandler } from '../useDebugActionHandler'

/** Home hides the sheet when it loses focus, and shows it as it was when the customer comes back. */
const keepingSheet =
  (action: () => unknown): HostAction =>
  () => {
    // The action's result is neither awaited nor returned, so the sheet gets its answer at once
    // even if a sign-in is still running.
    action()
    return { shouldCloseModal: false }
  }

export function useAddressProviderUseAccountLogin(): AccountLogin {
  const account = useAccountActions()

  // A customer without a name has null in the app and undefined here.
  return {
    isLoggedIn: account.isLoggedIn,
    name: account.customerName ?? undefined,
    onLoginClickAction: keepingSheet(account.handleSignIn),
    onCreateAccountClickAction: keepingSheet(account.handleSignUp),
    onAccountClickAction: keepingSheet(account.navigateToAccount),
    onAccountLoginOutAction: keepingSheet(account.handleSignOut),
  }
}

export function useAddressProviderUseDebug(): DebugAccess {
  const { showDebugButton, onDebugPress } = useDebugActionHandler()
  return { showDebugButton, onDebugButtonClick: keepingSheet(onDebugPress) }
}
