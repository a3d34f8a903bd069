/*
 * Wraps the app's content in its context providers by folding one ordered list into nested
 * elements. A provider can read only the contexts of those that enclose it, so a layer's position
 * in the list is a dependency and not a matter of taste. Each layer is given nothing but its
 * children; whatever else it needs has to come from a hook, a module or an enclosing context.
 */
import type { ComponentType, PropsWithChildren, ReactNode } from 'react'
import { SizeProvider } from '#/components/size/SizeProvider'
import { AddressProviders } from '#/features/address-host/AddressProviders'
import { AuthenticationProvider } from '#/features/auth/AuthenticationProvider'
import { CustomerAuthProvider } from '#/features/auth/CustomerAuthProvider'
import { OverlayProvider } from '#/packages/ubo-ux'
import { OneTrustProvider } from '#/reporting/consent/OneTrustProvider'
import { AppInsightsProvider } from '#/reporting/senders/AppInsightsProvider'
import { FacebookProvider } from '#/reporting/senders/FacebookProvider'
import { NewRelicProvider } from '#/reporting/senders/NewRelicProvider'
import { SwrveProvider } from '#/reporting/swrve/SwrveProvider'
import { UboMobileReportingProvider } from '#/reporting/UboMobileReportingProvider'
import { LaunchDarklyProvider } from '#/services/flags/LaunchDarklyProvider'
import { SnackbarProvider } from '#/services/snackbar/SnackbarProvider'
import { VantarosThemeProvider } from '#/theme/VantarosThemeProvider'
import { AppLanguageProvider } from './providers/AppLanguageProvider'
import { ApplicationProvider } from './providers/ApplicationProvider'
import { BackendProvider } from './providers/BackendProvider'
import { FirstTextsGate } from './providers/FirstTextsGate'
import { KitLabelsProvider } from './providers/KitLabelsProvider'
import { KitThemeProvider } from './providers/KitThemeProvider'
import { MarketProvider } from './providers/MarketProvider'
import { TranslationBoundary } from './providers/TranslationBoundary'
import { WindowProvider } from './providers/WindowProvider'

/**
 * Outermost first; each layer may use those above it. The fonts, the market, the language, the flags
 * and the first texts hold back everything below them until they are ready.
 */
const LAYERS: ComponentType<{ children: ReactNode }>[] = [
  WindowProvider,
  KitThemeProvider,
  OverlayProvider,
  MarketProvider,
  TranslationBoundary,
  AppLanguageProvider,
  KitLabelsProvider,
  OneTrustProvider,
  AppInsightsProvider,
  NewRelicProvider,
  FacebookProvider,
  LaunchDarklyProvider,
  FirstTextsGate,
  SnackbarProvider,
  BackendProvider,
  UboMobileReportingProvider,
  CustomerAuthProvider,
  AuthenticationProvider,
  ApplicationProvider,
  VantarosThemeProvider,
  SizeProvider,
  SwrveProvider,
  AddressProviders,
]

/** Everything that a screen can rely on, given the store. */
export function AppProviders({ children }: PropsWithChildren) {
  // Folds from the end: the children are first wrapped in AddressProviders, that result in
  // SwrveProvider, and so on until WindowProvider encloses everything. Folding from the start
  // would turn the nesting inside out. The list is a module constant, so the component types keep
  // their order between renders and React keeps the layers' state; building or reordering it
  // during a render could remount the whole tree below the change.
  return LAYERS.reduceRight((inner, Layer) => <Layer>{inner}</Layer>, children)
}
