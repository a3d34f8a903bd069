import { alerts } from '#/platform/alerts'

export type SignInAnswer = 'continue' | 'fail' | 'cancel'

/** The consent sheet of a sign-in kit's stand-in: it can be accepted, cancelled or made to fail. */
export function askToSignIn(provider: string): Promise<SignInAnswer> {
  return new Promise((resolve) =>
    alerts.show(`Sign in with ${provider}`, "Vantaro's will receive your name and email address.", [
      { text: 'Cancel', style: 'cancel', onPress: () => resolve('cancel') },
      { text: 'Simulate a failure', style: 'destructive', onPress: () => resolve('fail') },
      { text: 'Continue', onPress: () => resolve('continue') },
    ]),
  )
}

/** An error as the native kits raise it. */
export function kitError(code: string, message: string): Error {
  return Object.assign(new Error(message), { code })
}
