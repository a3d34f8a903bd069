import { z } from 'zod'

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

const kitErrorSchema = z.object({
  code: z.union([z.string(), z.number().transform(String)]).catch(CommonErrorEnum.FAILED),
  message: z.string().optional().catch(undefined),
})

/** The code and message of whatever a sign-in kit threw. */
export function readKitError(error: unknown): { code: string; message?: string } {
  return kitErrorSchema.safeParse(error).data ?? { code: CommonErrorEnum.FAILED }
}
