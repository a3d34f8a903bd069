import isPlainObject from 'lodash/isPlainObject'
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native'
import type { Theme } from '../theme/theme'
import { useTheme } from './useTheme'

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>

// Measured sizes can be inputs too, so a cache has to stop growing somewhere.
const MAX_CACHED_VARIANTS = 64

const isPrimitive = (value: unknown) => value !== Object(value)
const describe = (value: unknown) => `${typeof value}:${String(value)}`

/** Only primitives and flat records of them can be compared cheaply; other inputs have no key. */
function cacheKey(inputs: unknown): string | undefined {
  if (isPrimitive(inputs)) return describe(inputs)
  if (!isPlainObject(inputs)) return undefined
  const entries = Object.entries(inputs ?? {})
  if (!entries.every(([, value]) => isPrimitive(value))) return undefined
  return entries.map(([name, value]) => `${name}=${describe(value)}`).join('\n')
}

/** Turns a style factory into a hook. Components with equal theme and inputs share one record. */
export function createUseStyles<Styles extends NamedStyles, Inputs = void>(
  factory: (theme: Theme, inputs: Inputs) => Styles,
): (inputs: Inputs) => Styles {
  const variantsByTheme = new WeakMap<Theme, Map<string, Styles>>()

  function stylesFor(theme: Theme, inputs: Inputs): Styles {
    const key = cacheKey(inputs)
    if (key === undefined) return factory(theme, inputs)

    const variants = variantsByTheme.get(theme) ?? new Map<string, Styles>()
    const cached = variants.get(key)
    if (cached) return cached

    if (variants.size >= MAX_CACHED_VARIANTS) variants.clear()
    const styles = factory(theme, inputs)
    variantsByTheme.set(theme, variants.set(key, styles))
    return styles
  }

  return function useStyles(inputs) {
    return stylesFor(useTheme(), inputs)
  }
}

/**
 * The kit has no class names on any platform, so classes are style records too.
 * @public
 * @alias
 */
export const createUseClasses = createUseStyles
