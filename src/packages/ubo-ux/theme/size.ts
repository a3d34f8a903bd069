import mapValues from 'lodash/mapValues'

const STEPS = {
  0: 0,
  25: 1,
  50: 2,
  100: 4,
  150: 6,
  200: 8,
  250: 10,
  300: 12,
  350: 14,
  400: 16,
  450: 18,
  500: 20,
  550: 22,
  600: 24,
  650: 26,
  700: 28,
  800: 32,
  900: 36,
  1000: 40,
  1200: 48,
  1400: 56,
  1600: 64,
  2000: 80,
  2400: 96,
  2800: 112,
  3200: 128,
  3600: 144,
  4000: 160,
  4100: 168,
  4200: 176,
  4300: 184,
  4400: 192,
  4500: 200,
}

export type SizeStep = keyof typeof STEPS

export type SizeScale = Record<SizeStep, number> & {
  /** A size that has no step of its own, in the same hundredths as the steps. */
  getSize: (hundredths: number) => number
}

export function scaleSizes(factor: number): SizeScale {
  const steps = mapValues(STEPS, (pixels) => pixels * factor)
  return { ...steps, getSize: (hundredths) => (hundredths / 100) * steps[100] }
}

export const SIZE = scaleSizes(1)
