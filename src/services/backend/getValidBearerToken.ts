import { decodeToken, getCustomerToken, isExpired } from '#/services/customer/customerToken'

/** The authorization value of the stored customer token, unless that has expired. */
export async function getValidBearerToken(onExpired?: () => void): Promise<string | undefined> {
  try {
    const token = await getCustomerToken()
    if (!token) return undefined
    if (!isExpired(decodeToken(token).expiryTime)) return `bearer ${token}`
    onExpired?.()
  } catch {
    // Without a readable token the request goes out as a guest's.
  }
  return undefined
}
