import { deviceInfo } from '#/platform/device-info'
import { system } from '#/platform/system'

/** The name by which the backend and the ordering site know this app. */
export const platform = system.os === 'ios' ? 'iOSApp' : 'AndroidApp'

/** The operating system's version. */
export const platformVersion = system.version

/** The app's version and build, such as "5.2.0+812". */
export const version = `${deviceInfo.appVersion}+${deviceInfo.buildNumber}`
