import { processColor } from 'react-native'

/** How bright a colour looks, from 0 (black) to 1 (white). One that cannot be read draws, and counts, as black. */
export function getColourBrightness(colour: string): number {
  const argb = processColor(colour)
  if (typeof argb !== 'number') return 0
  const channel = (shift: number) => (argb >>> shift) & 0xff
  return (299 * channel(16) + 587 * channel(8) + 114 * channel(0)) / (1000 * 255)
}
