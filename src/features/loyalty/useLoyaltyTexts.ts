import { useTranslation } from 'react-i18next'
import type { Translate } from '#/packages/ubo-feature-loyalty/Translate'

/** The translation function that the loyalty package is handed. */
export function useLoyaltyTexts(): Translate {
  const { t } = useTranslation('loyalty')
  return (key, values = {}) => t(key, values)
}
