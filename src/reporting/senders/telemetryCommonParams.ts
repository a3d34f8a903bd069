/*
 * Gathers the app, device and order facts that go with App Insights and New Relic events, and lets
 * senders take them as a value, a promise or a function. The hook supplies the function form, so
 * each send reads the device anew but uses the store and market values of the last draw.
 */
import once from 'lodash/once'
import { deviceInfo } from '#/platform/device-info'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import type { EventProperties } from './types'
import { useLatest } from './useLatest'

export type CommonParams = EventProperties | undefined
/** A function is asked at each send, so that what changes on the device is read when it is needed. */
export type CommonParamsSource = CommonParams | Promise<CommonParams> | (() => Promise<CommonParams>)

/**
 * Asked of the device once and then reused, whereas the carrier and IP address are asked for at
 * each call.
 */
const getUserAgent = once(() => deviceInfo.userAgent())

/** What every App Insights and New Relic event says about the app, the device and the order. */
export async function getAppInsightsCommonParams(
  application: { version?: string; deviceId?: string } | undefined,
  sessionId: string | undefined,
  orderId: string | undefined,
  countryCode: string,
): Promise<CommonParams> {
  // Senders spread the result, and spreading undefined simply adds nothing.
  if (!application) return undefined
  // The three reads run side by side. If one rejects, the whole set fails, and the sender drops
  // the event it was meant for.
  const [DeviceCarrier, UserAgent, DeviceIPAddress] = await Promise.all([
    deviceInfo.carrier(),
    getUserAgent(),
    deviceInfo.ipAddress(),
  ])
  return {
    AppVersion: application.version,
    CountryCode: countryCode,
    DeviceType: `${deviceInfo.deviceType}: ${deviceInfo.systemName}${deviceInfo.systemVersion}, ${deviceInfo.model}`,
    DeviceId: application.deviceId,
    DeviceTimezone: deviceInfo.timeZone(),
    DeviceCarrier,
    UserAgent,
    DeviceIPAddress,
    SessionId: sessionId,
    'Order ID': orderId,
  }
}

/**
 * @public
 * @alias
 */
export const getNewRelicCommonParams = getAppInsightsCommonParams

/**
 * Hands a promise back unawaited, so callers must await the result.
 */
export function readCommonParams(source: CommonParamsSource): CommonParams | Promise<CommonParams> {
  return typeof source === 'function' ? source() : source
}

export function useCommonParams(): CommonParamsSource {
  const version = useAppSelector((state) => state.applicationReducer.version)
  const deviceId = useAppSelector((state) => state.applicationReducer.deviceId)
  const sessionId = useAppSelector((state) => state.sessionReducer.sessionID)
  const orderId = useAppSelector((state) => state.currentOrderDetailsReducer.orderId)
  const { COUNTRY } = useCountryConfig()

  // What is kept is the function, not its result, so drawing a component starts no device reads.
  const latest = useLatest(() =>
    getAppInsightsCommonParams({ version, deviceId }, sessionId, orderId, COUNTRY),
  )
  // The first call fetches the latest function and the second runs it.
  return () => latest()()
}
