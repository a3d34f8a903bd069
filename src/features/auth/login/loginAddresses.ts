import { AuthConstants, type AuthState } from '#/services/customer/AuthConstants'

export function loginAddress(site: string, page: AuthState, orderId?: string): string {
  const query = orderId ? `?order=${encodeURIComponent(orderId)}` : ''
  return `${site}${AuthConstants[page].route}/${query}`
}

/** The legal addresses are translated texts, which may hold more than the address that they lead to. */
export function isLegalPage(address: string, legalAddresses: string[]): boolean {
  try {
    const { host, pathname } = new URL(address)
    return legalAddresses.some((legal) => legal.includes(host) && legal.includes(pathname))
  } catch {
    return false
  }
}
