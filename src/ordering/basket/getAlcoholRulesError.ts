import type { ValidationError } from './basketRecords'

/** The key of the "checkout" text that refuses the order, or the empty text. */
export function getAlcoholRulesError(
  rulesApply: boolean,
  validationErrors: readonly Pick<ValidationError, 'code'>[] | null | undefined,
): string {
  return rulesApply && validationErrors?.some(({ code }) => code === 'alcoholNeedsFood')
    ? 'alcoholSalesRulesAlert'
    : ''
}
