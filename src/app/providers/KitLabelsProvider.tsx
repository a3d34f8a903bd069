import type { PropsWithChildren } from 'react'
import { KitLanguageProvider } from '#/packages/ubo-ux'
import { useLanguage } from '#/services/language/LanguageContext'

/** Has the kit's controls speak to screen readers in the customer's language. */
export function KitLabelsProvider({ children }: PropsWithChildren) {
  const { language } = useLanguage()
  return <KitLanguageProvider language={language}>{children}</KitLanguageProvider>
}
