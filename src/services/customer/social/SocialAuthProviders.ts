/*
 * Picks the sign-in service that a request names and hands the request over to it.
 */
import { AppleAuthService } from './AppleAuthService'
import { FacebookAuthService } from './FacebookAuthService'
import { GoogleAuthService } from './GoogleAuthService'
import { CommonErrorEnum, NativeAuthError } from './NativeAuthError'
import type { SocialAuthRequest, SocialAuthService } from './SocialAuthService'

/**
 * A Map finds nothing but its own entries, so a name such as "constructor" is unknown here, where
 * a plain object would return an inherited member.
 */
const SERVICES = new Map([
  ['Apple', AppleAuthService],
  ['Google', GoogleAuthService],
  ['Facebook', FacebookAuthService],
])

function getService(name: string): SocialAuthService {
  const service = SERVICES.get(name)
  if (service) return service
  throw new NativeAuthError({
    code: CommonErrorEnum.AUTH_SERVICE_NOT_FOUND,
    message: `${name} auth service not found`,
  })
}

/** The native sign-in services, by provider name. An unknown name rejects like any other failure. */
export const SocialAuthProviders = {
  getService,
  // Being async turns a throw of getService into a rejection; calling getService directly throws
  // at once.
  performAuth: async (request: SocialAuthRequest) => getService(request.provider).performAuth(request),
  performSignOut: async ({ provider }: SocialAuthRequest) => getService(provider).performSignOut(),
}
