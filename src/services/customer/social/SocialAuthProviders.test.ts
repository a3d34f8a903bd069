/*
 * Tests the three sign-in services through the provider lookup, as a caller would use them. The
 * first two tables choose a system and the button pressed in the kit's alert, then compare the
 * token or the error's code and type. The later tests replace single kit calls to reach answers
 * that no button gives.
 */
import { alerts } from '#/platform/alerts'
import { appleSignIn } from '#/platform/apple-sign-in/sdk'
import { facebookSignIn } from '#/platform/facebook-sign-in/sdk'
import { system } from '#/platform/system'
import { connectBackend } from '#test/connectBackend'
import { SocialAuthProviders } from './SocialAuthProviders'

/**
 * The mocked alert presses the button whose text equals the answer at once, so a sign-in runs
 * through without a user.
 */
function signIn(provider: string, os: 'ios' | 'android', answer = 'Continue') {
  connectBackend()
  jest.replaceProperty(system, 'os', os)
  jest
    .spyOn(alerts, 'show')
    .mockImplementation((_title, _message, buttons) =>
      buttons?.find(({ text }) => text === answer)?.onPress?.(),
    )
  return SocialAuthProviders.performAuth({ provider, countryCode: 'AU' })
}

const ROBIN = { name: { firstName: 'Robin', lastName: "O'Hara" }, email: 'robin@example.com' }

// Both Apple rows expect the same user, though iOS builds it from the credential's separate fields
// and Android passes on the web answer's user.
test.each([
  ['Apple', 'ios', { providerToken: 'sandbox-apple-token', user: ROBIN }],
  ['Apple', 'android', { providerToken: 'sandbox-apple-token', user: ROBIN }],
  ['Google', 'android', { providerToken: 'sandbox-google-token' }],
  ['Facebook', 'ios', { providerToken: 'sandbox-facebook-token' }],
] as const)('%s on %s gives its token', (provider, os, result) =>
  expect(signIn(provider, os)).resolves.toEqual({ provider, ...result }),
)

// The name "constructor" exists on every plain object, so its row shows that the lookup finds
// registered names only. That error comes from the lookup, before a service runs, and so has no
// type.
test.each([
  ['Apple', 'ios', 'Cancel', 'CANCELLED', 'AppleSignInIOS'],
  ['Apple', 'android', 'Cancel', 'CANCELLED', 'AppleSignInAndroid'],
  ['Apple', 'android', 'Simulate a failure', 'FAILED', 'AppleSignInAndroid'],
  ['Google', 'ios', 'Cancel', 'CANCELLED', 'GoogleSignInIOS'],
  ['Google', 'android', 'Simulate a failure', 'PLAY_SERVICES_NOT_AVAILABLE', 'GoogleSignInAndroid'],
  ['Facebook', 'android', 'Cancel', 'CANCELLED', 'FacebookSignInAndroid'],
  ['constructor', 'ios', 'Continue', 'AUTH_SERVICE_NOT_FOUND', undefined],
] as const)('%s on %s answered with "%s" fails as %s', (provider, os, answer, code, type) =>
  expect(signIn(provider, os, answer)).rejects.toMatchObject({ name: 'NativeAuthError', code, type }),
)

test.each([
  [{ nonce: 'replayed' }, true, 'INVALID_NONCE'],
  [{}, false, 'NOT_AUTHORIZED'],
  [{ identityToken: null }, true, 'MISS_ID_TOKEN'],
])("Apple's answer with %j, authorised: %s, is refused as %s", async (answer, isAuthorized, code) => {
  jest
    .spyOn(appleSignIn.native, 'signIn')
    .mockImplementation((nonce) =>
      Promise.resolve({ nonce, user: 'user', identityToken: 'token', ...answer }),
    )
  jest.spyOn(appleSignIn.native, 'isAuthorized').mockResolvedValue(isAuthorized)

  // These refusals carry no message of their own, so the error's default text appears.
  await expect(signIn('Apple', 'ios')).rejects.toMatchObject({ code, message: 'Some errors occurred' })
})

test('Facebook is logged out after an error of its kit, but not after a login without a token', async () => {
  const logOut = jest.spyOn(facebookSignIn, 'logOut')
  jest.spyOn(facebookSignIn, 'currentToken').mockResolvedValue('')

  await expect(signIn('Facebook', 'ios')).rejects.toMatchObject({ code: 'FAILED' })
  expect(logOut).not.toHaveBeenCalled()

  await expect(signIn('Facebook', 'ios', 'Simulate a failure')).rejects.toMatchObject({ code: 'FAILED' })
  // The count covers both sign-ins, so the one logout belongs to the second.
  expect(logOut).toHaveBeenCalledTimes(1)
})
