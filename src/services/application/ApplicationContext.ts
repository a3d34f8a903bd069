/*
 * Defines the application record that is shared through a React context, and its values at start.
 * Identity and settings are known at once; the session and device ids begin empty.
 */
import noop from 'lodash/noop'
import { createContext } from 'react'
import { settings } from '#/platform/settings'
import { platform, platformVersion, version } from './identity'

export type ApplicationSettings = {
  version: string
  application: string
  applicationVersion: string
  isLunchOrder: boolean
  isDevelopment: boolean
  environment?: string
  sessionID: string
  OTWebHandover: string
  deviceId: string
  pushNotificationClientId: string
}

export type Application = ApplicationSettings & {
  /**
   * Takes just the fields to change. In the start record it is a noop.
   */
  update: (changes: Partial<ApplicationSettings>) => void
}

/** The application record at start. */
export const applicationContextBuilder: Application = {
  version,
  application: platform,
  applicationVersion: platformVersion,
  isLunchOrder: settings.LUNCH_ORDER,
  isDevelopment: settings.ENVIRONMENT === 'DEV',
  environment: settings.ENVIRONMENT,
  sessionID: '',
  OTWebHandover: '',
  deviceId: '',
  pushNotificationClientId: '',
  update: noop,
}

/**
 * A component without a provider above it reads the start record, and its updates have no effect.
 */
export const ApplicationContext = createContext(applicationContextBuilder)
