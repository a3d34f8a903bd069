import { useFeatureBool } from '#/services/flags/useFeature'

/** How a voucher menu marks a product that costs extra: with the amount, with the word "Upgrade", or not at all. */
export function useUpgradeStyle(isVoucherMenu = false): 'amount' | 'word' | 'none' {
  const showsWord = useFeatureBool('VoucherPricingInMenuUpgradeButton')
  const showsAmount = useFeatureBool('VoucherSoftPinningMenuUpgradeButton')

  if (!isVoucherMenu) return 'none'
  if (showsAmount) return 'amount'
  return showsWord ? 'word' : 'none'
}
