import { useFonts, type FontSource } from 'expo-font'

/** Loads font files under the given family names. True once text can be drawn, in the system font if need be. */
export function useFontFamilies(families: Record<string, FontSource>): boolean {
  const [isLoaded, error] = useFonts(families)
  return isLoaded || error !== null
}
