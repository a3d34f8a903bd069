import * as v from 'valibot'

export const CommonErrorEnum = {
  AUTH_SERVICE_NOT_FOUND: 'AUTH_SERVICE_NOT_FOUND',
  UNSUPPORTED_DEVICE: 'UNSUPPORTED_DEVICE',
  CANCELLED: 'CANCELLED',
  FAILED: 'FAILED',
  INVALID_NONCE: 'INVALID_NONCE',
  NOT_AUTHORIZED: 'NOT_AUTHORIZED',
  MISS_ID_TOKEN: 'MISS_ID_TOKEN',
  EUNSPECIFIED: 'EUNSPECIFIED',
} as const

/** How every social sign-in fails. */
export class NativeAuthError extends Error {
  override name = 'NativeAuthError'
  /** One of `CommonErrorEnum`, or a code of the sign-in kit. */
  readonly code: string
  /** The service and the system, such as "AppleSignInIOS". */
  readonly type: string | undefined

  constructor({ code, type, message }: { code: string; type?: string; message?: string }) {
    super(message || 'Some errors occurred')
    this.code = code
    this.type = type
  }
}

const kitErrorSchema = v.fallback(
  v.object({
    code: v.fallback(v.union([v.string(), v.pipe(v.number(), v.toString())]), CommonErrorEnum.FAILED),
    message: v.fallback(v.optional(v.string()), undefined),
  }),
  { code: CommonErrorEnum.FAILED },
)

/** The code and message of whatever a sign-in kit threw. */
export function readKitError(error: unknown): { code: string; message?: string } {
  return v.parse(kitErrorSchema, error)
}
