import type { ComponentType } from 'react'

export type ConsentStart = {
  storageLocation: string
  domainIdentifier: string
  language: string
  countryCode: string
  /** Whether the SDK shows its banner without being asked to. */
  autoShowBanner: boolean
}

export type ConsentManager = {
  startSDK: (start: ConsentStart) => Promise<{ status: boolean }>
  shouldShowBanner: () => Promise<boolean>
  showBannerUI: () => void
  showPreferenceCenterUI: () => void
  /** The state of the iOS tracking permission: "notDetermined" until the customer has been asked. */
  getATTStatus: () => Promise<string>
  /** Asks for the advertising identifier and resolves when the prompt closes. */
  showConsentUI: () => Promise<void>
  /** Above 0 when the category is granted. */
  getConsentStatusForCategory: (categoryId: string) => Promise<number>
  setBroadcastAllowedValues: (categoryIds: string[]) => void
  listenForConsentChanges: (categoryId: string, listener: (status: number) => void) => void
  stopListeningForConsentChanges: () => void
  getOTConsentJSForWebView: () => Promise<string>
  /** Draws the screens that the SDK does not present natively. */
  Overlay: ComponentType
}
