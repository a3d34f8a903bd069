/*
 * Provides the functions that report steps of the delivery search to two destinations. Analytics
 * receives just the event name, and only for steps that the configuration lists for the customer's
 * country. The log receives the full details, but skips a step equal to the one it took last. That
 * last step is held in a ref, so every component using the hook compares against its own. The
 * logging flag is returned as well, so that callers can stop early.
 */
import isEqual from 'lodash/isEqual'
import { useRef } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import {
  useAnalyticsReporter,
  useFeatures,
  useLogger,
  useTranslation,
} from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import {
  deliveryAnalyticsEventsConfiguration,
  type DeliveryInteractEventType,
  getDeliveryAnalyticsEventConfiguration,
} from './deliveryAnalyticsEvents'
import { useDeliveryAddressSearchVersion } from './useDeliveryAddressSearchVersion'

type StepDetails = { input?: string; errorCode?: string; geolocation?: GeoLocation; address?: object }
type Step = StepDetails & { eventType: DeliveryInteractEventType }

/**
 * Compares by content, because an address or location may arrive as a new object with the same
 * values.
 */
const isSameDeliverySearchEvent = (step: Step, last: Step | undefined) => isEqual(step, last)

function isInteraction(eventType: DeliveryInteractEventType, market: string): boolean {
  // Without a country code even the default entries do not count.
  if (!market) return false
  const entry = getDeliveryAnalyticsEventConfiguration(
    eventType,
    market,
    deliveryAnalyticsEventsConfiguration,
  )
  return entry?.reportType === 'interaction'
}

/** Reports one step of the delivery search: to analytics and to the log, each behind its own flag. */
export function useDeliveryInteractionReport() {
  const { customerId, currentCountryCode } = useCustomer()
  const { i18n } = useTranslation('delivery-address', { useSuspense: false })
  const { sendInteractionEvent } = useAnalyticsReporter()
  const { logEvent } = useLogger()
  const { featureEnabled } = useFeatures()
  const { deliveryAddressSearchVersion } = useDeliveryAddressSearchVersion()
  const lastLogged = useRef<Step>(undefined)

  const [isLogging, isSendingInteractions] = featureEnabled(
    'AutoCompleteDeliveryReportUserInteractions',
    'DeliveryAddressSearch-ReportAnalytics',
  )

  function reportDeliveryInteraction(eventType: DeliveryInteractEventType, details: StepDetails = {}) {
    // This comes before the check for repeats, so analytics gets a repeated step again even though
    // the log skips it.
    if (isSendingInteractions && isInteraction(eventType, currentCountryCode)) {
      sendInteractionEvent(`DeliverySearch.${eventType}`, 'DeliveryAddressSearch')
    }

    const { input = '', errorCode, geolocation, address } = details
    const step = { eventType, input, errorCode, geolocation, address }
    if (!isLogging || isSameDeliverySearchEvent(step, lastLogged.current)) return

    // Only the step just before is remembered, so the sequence A, B, A is logged in full.
    lastLogged.current = step
    logEvent({
      name: 'Flow.AutoCompleteDelivery.UserInteraction',
      data: {
        userAddressInput: input,
        eventType,
        userId: customerId,
        language: i18n.language,
        provider: 'Google',
        errorCode,
        countryCode: currentCountryCode,
        geolocation,
        address,
        DeliveryAddressSearchVersion: deliveryAddressSearchVersion,
      },
    })
  }

  // Bypasses the configuration and the country check; the flag alone decides.
  function reportSearchVersion() {
    if (isSendingInteractions)
      sendInteractionEvent(deliveryAddressSearchVersion, 'deliveryAddressSearchVersion')
  }

  return { reportDeliveryInteraction, reportSearchVersion, isLogging }
}
