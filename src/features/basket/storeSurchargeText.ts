import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'

/** The store's own name or description for a surcharge. An empty text counts as none. */
export function storeSurchargeText(
  storeSurcharges: StoreRecord['surcharges'],
  code: string,
  wanted: 'name' | 'description',
  { ignoreCase = false } = {},
): string | undefined {
  const media = storeSurcharges?.find(({ surchargeCode }) => surchargeCode === code)?.media
  return (
    media?.find(({ mediaName }) => (ignoreCase ? mediaName?.toLowerCase() : mediaName) === wanted)?.content ||
    undefined
  )
}
