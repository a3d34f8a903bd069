/*
 * Builds hooks that turn the theme, a component's props and the font parameters into a style
 * sheet, and remembers recent results.
 */
import { lruMemoize } from '@reduxjs/toolkit'
import { StyleSheet } from 'react-native'
import { shallowEqual } from 'react-redux'
import type { AppTheme } from './standardTheme'
import type { NamedStyles } from './useThemedStyles'
import { useThemeParams, type FontParams } from './useThemeParams'
import { useVantarosTheme } from './useVantarosTheme'

type Factory<Styles, Props> = (theme: AppTheme, props: Props, fontParams: FontParams) => Styles

/**
 * Counted per factory. Beyond 16 combinations the least recently used sheet is dropped and built
 * anew when next needed.
 */
const MAX_CACHED_VARIANTS = 16

/** Turns a style factory into a hook. Callers whose props hold equal values share one style sheet. */
export function createUseThemedStyles<Styles extends NamedStyles, Props = object>(
  factory: Factory<Styles, Props>,
): object extends Props ? (props?: Props) => Styles : (props: Props) => Styles
export function createUseThemedStyles(factory: Factory<NamedStyles, object>) {
  // Each input is compared one level deep, so a fresh props object with equal values finds its
  // sheet. A nested object or function created on each render would miss every time.
  const stylesFor = lruMemoize<typeof factory>((...inputs) => StyleSheet.create(factory(...inputs)), {
    equalityCheck: shallowEqual,
    maxSize: MAX_CACHED_VARIANTS,
  })

  return function useStyles(props: object = {}) {
    return stylesFor(useVantarosTheme(), props, useThemeParams())
  }
}
