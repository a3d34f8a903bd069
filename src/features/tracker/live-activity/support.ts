/*
 * Decides from the system's name and version which live activity features can be used.
 */
import { system } from '#/platform/system'

const LIVE_ACTIVITY_SUPPORTED_VERSION = 16.2
const LIVE_ACTIVITY_BACKEND_PUSH_SUPPORTED_VERSION = 17.2

/**
 * `parseFloat` stops at a second dot: "16.2.1" reads as 16.2 and passes the first threshold.
 */
const isIosFrom = (version: number) => system.os === 'ios' && Number.parseFloat(system.version) >= version

export const isLiveActivitySupported = () => isIosFrom(LIVE_ACTIVITY_SUPPORTED_VERSION)

export const isLiveActivityBackEndPushSupported = () =>
  isIosFrom(LIVE_ACTIVITY_BACKEND_PUSH_SUPPORTED_VERSION)
