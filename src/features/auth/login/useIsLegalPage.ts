import { useTranslation } from 'react-i18next'

/** The legal addresses are translated texts, which may hold more than the address that they lead to. */
function isLegalPage(address: string, legalAddresses: string[]): boolean {
  try {
    const { host, pathname } = new URL(address)
    return legalAddresses.some((legal) => legal.includes(host) && legal.includes(pathname))
  } catch {
    return false
  }
}

/** Gives the test for the privacy policy and the terms, from which "back" leads to the form that linked to them. */
export function useIsLegalPage() {
  const { t } = useTranslation('footer', { useSuspense: false })
  return (address: string) => isLegalPage(address, [t('Privacy Policy Url'), t('Terms & Conditions Url')])
}
