/*
 * Converts loosely typed market settings, with undefined for values that cannot be read.
 */
import type { MarketConfiguration } from './hostServices'

type ConfigValue = MarketConfiguration[string] | null

const BOOLEANS = new Map([
  ['true', true],
  ['1', true],
  ['false', false],
  ['0', false],
])

export function getProperty(record: MarketConfiguration | undefined, key: string): ConfigValue {
  return record?.[key]
}

export function convertToString(value: ConfigValue): string | undefined {
  // Any falsy value reads as no text, including 0 and false.
  return value ? String(value) : undefined
}

export function convertToNumber(value: ConfigValue): number | undefined {
  // Number(null) would be 0, so null becomes undefined first, which gives NaN and then no value.
  const number = Number(value ?? undefined)
  return Number.isNaN(number) ? undefined : number
}

export function convertToBoolean(value: ConfigValue): boolean | undefined {
  // Case is ignored but spaces are not: "TRUE" is true, " true" is undefined.
  return BOOLEANS.get(String(value).toLowerCase())
}
