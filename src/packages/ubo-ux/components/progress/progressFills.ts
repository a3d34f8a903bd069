/**
 * Maps each progress type to a fill colour in the theme.
 */
export const PROGRESS_FILLS = { primary: 'brandAlt', accent: 'brand' } as const

export type ProgressType = keyof typeof PROGRESS_FILLS
