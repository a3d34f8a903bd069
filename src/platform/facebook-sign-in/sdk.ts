import { AccessToken, AuthenticationToken, LoginManager, Settings } from 'react-native-fbsdk-next'
import { system } from '#/platform/system'
import type { FacebookSignIn } from './types'

export const facebookSignIn: FacebookSignIn = {
  logIn(permissions) {
    // The kit does not start by itself, and consent may not have started it.
    Settings.initializeSDK()
    return LoginManager.logInWithPermissions(permissions)
  },
  async currentToken() {
    const token =
      system.os === 'ios'
        ? (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken
        : (await AccessToken.getCurrentAccessToken())?.accessToken
    return token ?? ''
  },
  logOut: () => LoginManager.logOut(),
}
