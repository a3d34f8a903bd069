import { AuthConstants, type AuthState } from '#/services/customer/AuthConstants'

export function loginAddress(site: string, page: AuthState, orderId?: string): string {
  const query = orderId ? `?order=${encodeURIComponent(orderId)}` : ''
  return `${site}${AuthConstants[page].route}/${query}`
}
