import { joinStoreTexts, STATUS_COLORS } from './storeStatusTexts'
import type { useStoreDetails } from './useStoreDetails'

export type StoreDetails = ReturnType<typeof useStoreDetails>

/** The status as a row's support text. A row has none until its store and the times are known. */
export function describeStoreStatus(storeDetails: StoreDetails) {
  const { storeStatusMessage } = storeDetails
  return {
    storeStatus: storeStatusMessage?.value ? joinStoreTexts(storeDetails) : undefined,
    storeStatusColor: storeStatusMessage && STATUS_COLORS[storeStatusMessage.theme],
  }
}
