/** The colours that the kit's list row accepts for its support text. */
export const SupportTextColor = {
  Info: 'info',
  Negative: 'negative',
  Positive: 'positive',
  Warning: 'warning',
} as const

export type SupportTextColorName = (typeof SupportTextColor)[keyof typeof SupportTextColor]
