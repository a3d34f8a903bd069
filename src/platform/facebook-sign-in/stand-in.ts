import { askToSignIn } from '#/platform/sign-in-prompt/askToSignIn'
import type { FacebookSignIn } from './types'

let token = ''

export const facebookSignIn: FacebookSignIn = {
  async logIn() {
    const answer = await askToSignIn('Facebook')
    if (answer === 'fail') throw new Error('The login failed')
    if (answer === 'continue') token = 'sandbox-facebook-token'
    return { isCancelled: answer === 'cancel' }
  },
  currentToken: () => Promise.resolve(token),
  logOut() {
    token = ''
  },
}
