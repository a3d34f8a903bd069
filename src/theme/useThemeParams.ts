import clamp from 'lodash/clamp'
import { useWindowDimensions } from 'react-native'

/** @public */
export const LARGE_FONTS_THRESHOLD = 1.5

export type FontParams = { largeFonts: boolean; fontScale: number }

/** The text size that the customer chose in the system's settings. */
export function useThemeParams(): FontParams {
  const { fontScale } = useWindowDimensions()
  return { largeFonts: fontScale > LARGE_FONTS_THRESHOLD, fontScale }
}

/** The factor for a fixed size that should grow with the text, within reason. */
export const clampFontScale = (fontScale: number) => clamp(fontScale, 1, LARGE_FONTS_THRESHOLD)
