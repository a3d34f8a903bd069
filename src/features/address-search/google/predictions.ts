/*
 * Prepares the place types for a predictions request and turns the answer into address lines. An
 * answer without predictions gives undefined, not an empty list.
 */
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { getGoogleTypesWithPipeSeparator } from '#/packages/address-feature/core/google/googleAddressSearchWebApi'
import type { PredictionsAnswer } from './googleRequests'

/** A market's place types as Google takes them. A malformed setting would fail every request, so it gives none. */
export function getConfigTypes(setting: string | undefined): string | undefined {
  // Undefined makes the request leave out its types parameter. "route, premise" is dropped for its
  // space, while "route,premise" becomes "route|premise".
  if (!setting || setting.includes('null') || setting.includes(' ')) return undefined
  return getGoogleTypesWithPipeSeparator(setting.split(','))
}

export function mapGooglePredictionsToAddressLines(
  answer: PredictionsAnswer | undefined,
  locale: string,
): AddressLine[] | undefined {
  if (!answer?.predictions.length) return undefined

  return answer.predictions.map((prediction, uid) => {
    const title = prediction.structured_formatting.main_text
    // An empty secondary text also falls back to the full description, so the subtitle does not go
    // blank on it.
    const subtitle = prediction.structured_formatting.secondary_text || prediction.description
    return {
      icon: 'pinIcon',
      suffix: 'caret',
      address: title,
      name: subtitle,
      uid,
      geo: { id: prediction.place_id },
      structuredAddress: { title, subtitle },
      additionalData: { ...prediction },
      locale,
    }
  })
}
