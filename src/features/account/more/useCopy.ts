import { useTranslation } from 'react-i18next'
import { alerts } from '#/platform/alerts'
import { clipboard } from '#/platform/clipboard'

/** Gives a function that puts a text on the clipboard and says so. */
export function useCopy() {
  const { t } = useTranslation('more', { useSuspense: false })

  return function copy(copiedText: string) {
    void clipboard.copy(copiedText)
    alerts.show(t('copied to clipboard', '{{copiedText}} Copied to clipboard', { copiedText }))
  }
}
