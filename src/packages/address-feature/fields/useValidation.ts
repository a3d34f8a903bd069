/*
 * Binds the validators to the "validation" translations, so their messages follow that namespace.
 */
import { useTranslation } from '../contexts/AddressFeatureContext'
import { createValidators, type Validators } from './validators'

export function useValidation(): Validators {
  const { t } = useTranslation('validation')
  return createValidators(t)
}
