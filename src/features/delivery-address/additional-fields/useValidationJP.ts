import { useTranslation } from 'react-i18next'
import { matchRegex, restricting } from '#/packages/address-feature/fields/validators'

// Japanese keyboards type full-width digits, so any script's numerals count.
const NUMERALS = /^\p{N}+$/u

export function useValidationJP() {
  const { t } = useTranslation('validation', { useSuspense: false })
  return { isNumeric: restricting(matchRegex(NUMERALS, t('NumbersOnlyError', 'Use numbers only'))) }
}
