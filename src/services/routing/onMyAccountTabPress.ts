/**
 * Turns a press on the account tab into at most one call of the callbacks it carries, with the
 * login flag checked first.
 */
interface AccountTabPress {
  isLoggedIn: boolean
  isNavigateMyAccountFromHeader: boolean
  forgeRockIdentityProvider: boolean
  navigate: (route: 'myAccountModal' | 'login') => void
  login: () => unknown
}

export function onMyAccountTabPress(press: AccountTabPress): void {
  if (press.isLoggedIn) {
    // Logged in without this flag, the press calls nothing.
    if (press.isNavigateMyAccountFromHeader) press.navigate('myAccountModal')
  } else if (press.forgeRockIdentityProvider) {
    press.login()
  } else {
    press.navigate('login')
  }
}
