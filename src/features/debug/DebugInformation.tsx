import noop from 'lodash/noop'
import { useEffect, useState } from 'react'
import { deviceInfo } from '#/platform/device-info'
import { isSwrveEnabled } from '#/reporting/senders/swrveEvent'
import { useSwrve } from '#/reporting/swrve/SwrveContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector, useAppStore } from '#/state/hooks'
import type { RootState } from '#/state/rootReducer'
import { currentSignInProviderSelector } from '#/state/selectors/customerSelectors'
import { historyOrdersSelector } from '#/state/selectors/trackerSelectors'
import { InfoSection } from './InfoSection'

const MISSING = '--'
const SHOWN_ORDERS = 5

const orMissing = (value: string | null | undefined, fallback = MISSING) => (value?.length ? value : fallback)

function takeSnapshot(state: RootState, isLoggedIn: boolean) {
  const provider = isLoggedIn ? orMissing(currentSignInProviderSelector(state), 'Email') : MISSING
  const orderIds = historyOrdersSelector(state)
    .slice(-SHOWN_ORDERS)
    .map(({ orderId }) => orderId)
    .reverse()
  return {
    signIn: `Status: ${isLoggedIn}, Login Provider: ${provider}`,
    orderIds: orderIds.length > 0 ? orderIds : [MISSING],
  }
}

function useSwrveStatus() {
  const [swrve] = useState(useSwrve())
  const [status, setStatus] = useState({ isTracking: false, userId: '', externalUserId: '' })

  useEffect(() => {
    if (!isSwrveEnabled()) return
    Promise.all([swrve.hasStartedTracking(), swrve.getUserId(), swrve.getExternalUserId()]).then(
      ([isTracking, userId, externalUserId]) => setStatus({ isTracking, userId, externalUserId }),
      noop,
    )
  }, [swrve])

  return status
}

/** What the app runs on and against. */
export function DebugInformation() {
  const store = useAppStore()
  const { language } = useLanguage()
  const { isLoggedIn } = useCustomerAuth()
  const { COUNTRY, GRAPH_URL, WEB_UBO_URL } = useCountryConfig()
  const { version, deviceId } = useAppSelector((state) => state.applicationReducer)
  const swrve = useSwrveStatus()
  const [{ signIn, orderIds }] = useState(() => takeSnapshot(store.getState(), isLoggedIn))
  const { deviceType, systemName, systemVersion, model } = deviceInfo

  const sections = {
    'Market Config': [`Market: ${orMissing(COUNTRY)}, Language: ${orMissing(language)}`],
    GRAPH_URL: [orMissing(GRAPH_URL)],
    WEB_UBO_URL: [orMissing(WEB_UBO_URL)],
    'Device Id': [orMissing(deviceId)],
    'Version & Build Number': [`v ${version}`],
    'Swrve SDK Status': [String(swrve.isTracking)],
    'Swrve userId': [orMissing(swrve.userId)],
    'Swrve externalUserId': [orMissing(swrve.externalUserId)],
    'Device Info': [`${deviceType}: ${systemName} ${systemVersion}, ${model}`],
    isLoggedIn: [signIn],
    'History Orders (Order time from new to old)': orderIds,
  }

  return Object.entries(sections).map(([title, lines]) => (
    <InfoSection key={title} title={title} lines={lines} testID={`staging-test-scene.info.${title}`} />
  ))
}
