import { useValidation } from '#/packages/address-feature/fields/useValidation'
import type { Validator } from '#/packages/address-feature/fields/validators'
import { useCountryConfig } from '#/services/market/ConfigContext'

/** What a text must be like to be worth a search. Singapore searches by postcode alone. */
export function useAddressSearchValidation(): { validationRules?: Validator[] } {
  const { COUNTRY } = useCountryConfig()
  const { isNumeric, equalLength } = useValidation()
  const rulesByMarket: Partial<Record<string, Validator[]>> = { SG: [isNumeric, equalLength(6)] }
  return { validationRules: rulesByMarket[COUNTRY] }
}
