import { createContext, use, type PropsWithChildren } from 'react'
import { LABELS, type LabelKey } from './labels'

export const KitLanguageContext = createContext('en')

/** Chooses the language of the kit's spoken labels; takes a code such as "fr" or "zh-TW". */
export function KitLanguageProvider({ language, children }: PropsWithChildren<{ language: string }>) {
  return <KitLanguageContext value={language}>{children}</KitLanguageContext>
}

export function useTranslation() {
  const labels = LABELS[use(KitLanguageContext).slice(0, 2).toLowerCase()]
  return { t: (key: LabelKey): string => labels?.[key] ?? key }
}
