import partition from 'lodash/partition'
import type { SavedVouchersQuery } from '#/graphql/generated/types'

export type SavedVoucher = SavedVouchersQuery['savedVouchers'][number]

function isActive({ expiryDate, conditions: { isRestrictedUse, restrictions } }: SavedVoucher, now: number) {
  const hasUsesLeft = !isRestrictedUse || !restrictions || restrictions.remainingUses > 0
  return Date.parse(expiryDate) > now && hasUsesLeft
}

export function splitSavedVouchers(vouchers: readonly SavedVoucher[] = [], now = Date.now()) {
  const [activeVouchers, expiredVouchers] = partition(vouchers, (voucher) => isActive(voucher, now))
  return { activeVouchers, expiredVouchers }
}
