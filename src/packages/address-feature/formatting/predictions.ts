import type { AddressPrediction } from '../core/addressSearchResult'

export type AddressPredictionDisplay = AddressPrediction & { icon: 'pinIcon'; suffix: 'caret' }

/** No list means that nothing was searched yet, which is not the same as nothing found. */
function hasNoPredictions(predictions?: readonly unknown[]): boolean {
  return predictions?.length === 0
}

export function showNoPredictionsError(
  searchText: string,
  predictions: readonly unknown[] | undefined,
  minimumLength: number,
): boolean {
  return hasNoPredictions(predictions) && searchText !== '' && searchText.length >= minimumLength
}

export function mapAddressPredictionToAddressPredictionDisplay(
  prediction: AddressPrediction,
): AddressPredictionDisplay {
  return { ...prediction, icon: 'pinIcon', suffix: 'caret' }
}
