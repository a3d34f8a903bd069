import { askToSignIn, kitError } from '#/platform/sign-in-prompt/askToSignIn'
import type { GoogleSignIn } from './types'

const statusCodes = {
  PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
  SIGN_IN_CANCELLED: '12501',
  IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS',
  SIGN_IN_REQUIRED: '4',
}

let isAsking = false

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    if (isAsking) throw kitError(statusCodes.IN_PROGRESS, 'A sign-in is already in progress')
    isAsking = true
    const answer = await askToSignIn('Google')
    isAsking = false

    if (answer === 'cancel') throw kitError(statusCodes.SIGN_IN_CANCELLED, 'The sign-in was cancelled')
    if (answer === 'fail')
      throw kitError(statusCodes.PLAY_SERVICES_NOT_AVAILABLE, 'Play services are not available')
    return 'sandbox-google-token'
  },
  signOut: () => Promise.resolve(),
  statusCodes,
}
