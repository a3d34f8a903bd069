import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin'
import type { GoogleSignIn } from './types'

const configure = () => GoogleSignin.configure({ offlineAccess: false, profileImageSize: 150 })

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    configure()
    await GoogleSignin.hasPlayServices()
    const answer = await GoogleSignin.signIn()
    if (answer.type === 'cancelled') {
      throw Object.assign(new Error('The sign-in was cancelled'), { code: statusCodes.SIGN_IN_CANCELLED })
    }
    return (await GoogleSignin.getTokens()).accessToken
  },
  async signOut() {
    configure()
    await GoogleSignin.signOut()
  },
  statusCodes,
}
