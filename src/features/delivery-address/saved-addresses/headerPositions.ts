import type { StoredAddressLine } from './mapCustomerAddressesToAddressLines'

const isSaved = (line: StoredAddressLine) => line.additionalData?.saved === true

/** The list is divided into sections only when it holds a saved address. */
export function headerPositions(lines: StoredAddressLine[]) {
  if (!lines.some(isSaved)) return {}
  return {
    savedHeaderIndex: lines.findIndex(isSaved),
    otherHeaderIndex: lines.findIndex((line) => !isSaved(line)),
  }
}
