import { useCustomer } from '../contexts/AddressCustomerContext'

function formatJapanesePostcode(text: string): string {
  const digits = text.replaceAll('-', '')
  return /^\d{7}$/.test(digits) ? `${digits.slice(0, 3)}-${digits.slice(3)}` : text
}

/** In Japan the search is by postcode, which gets its hyphen once it is complete. */
export function useFormatSearchInput() {
  const { currentCountryCode } = useCustomer()
  return (text: string) => (currentCountryCode === 'JP' ? formatJapanesePostcode(text) : text)
}
