import {
  decodeToken,
  getCustomerToken,
  isExpired,
  resetCustomerToken,
} from '#/services/customer/customerToken'

/** The authorization value of the stored customer token. An expired token is deleted on the way. */
export async function getValidBearerToken(): Promise<string | undefined> {
  try {
    const token = await getCustomerToken()
    if (!token) return undefined
    if (!isExpired(decodeToken(token).expiryTime)) return `bearer ${token}`
    await resetCustomerToken()
  } catch {
    // Without a readable token the request goes out as a guest's.
  }
  return undefined
}
