/*
 * Small checks of a field's text, and ways to combine them into a market's rules. Null and
 * undefined are accepted as input throughout.
 */
import { PATTERNS } from '#/packages/address-feature/fields/validators'
import type { FieldCheck } from './addressForm'

export const isNotEmpty: FieldCheck = (value) => Boolean(value)

/**
 * The pattern must not have the g flag, or test would go on from its last match at the next call.
 */
export const isMatching =
  (pattern: RegExp): FieldCheck =>
  (value) =>
    pattern.test(value ?? '')

export const isNumeric = isMatching(PATTERNS.numeric)

export const isAlphaNumeric = isMatching(PATTERNS.alphaNumeric)

export const isSameLength =
  (length: number): FieldCheck =>
  (value) =>
    value?.length === length

/**
 * The limit itself is allowed, and a missing value has length 0, so this never makes a field
 * compulsory.
 */
export const isMaxLength =
  (length: number): FieldCheck =>
  (value) =>
    (value?.length ?? 0) <= length

export const allOf =
  (...checks: FieldCheck[]): FieldCheck =>
  (value) =>
    checks.every((check) => check(value))

export const emptyOr =
  (check: FieldCheck): FieldCheck =>
  (value) =>
    !value || check(value)
