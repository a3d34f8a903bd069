import { withAppDelegate, withMainApplication, type ConfigPlugin } from 'expo/config-plugins'
import { replaceInTemplate } from './replaceInTemplate'

type Keys = { appId: number; apiKey: string }

/** The event that the app sends when the customer agrees to notifications; Swrve then asks the system. */
const PERMISSION_EVENT = 'user-consented-push-notification'

const startInKotlin = ({ appId, apiKey }: Keys) => `
    val swrveConfig = com.swrve.sdk.config.SwrveConfig()
    val swrveChannel =
      if (android.os.Build.VERSION.SDK_INT < android.os.Build.VERSION_CODES.O) null
      else android.app.NotificationChannel("offers", getString(R.string.app_name), android.app.NotificationManager.IMPORTANCE_DEFAULT)
    swrveConfig.notificationConfig =
      com.swrve.sdk.SwrveNotificationConfig.Builder(R.drawable.notification_icon, swrveChannel)
        .activityClass(MainActivity::class.java)
        .pushNotificationPermissionEvents(listOf("${PERMISSION_EVENT}"))
        .build()
    com.swrve.reactnative.SwrvePlugin.createInstance(this, ${appId}, "${apiKey}", swrveConfig)`

const startInSwift = ({ appId, apiKey }: Keys) => `let swrveConfig = SwrveConfig()
    swrveConfig.pushEnabled = true
    swrveConfig.pushNotificationPermissionEvents = ["${PERMISSION_EVENT}"]
    SwrvePlugin.initWithAppID(${appId}, apiKey: "${apiKey}", config: swrveConfig)

    `

/** Swrve can only be started from native code, and brings no plugin that does it. */
export const withSwrve: ConfigPlugin<Keys> = (config, keys) => {
  const withAndroid = withMainApplication(config, (mod) => {
    const anchor = 'super.onCreate()'
    mod.modResults.contents = replaceInTemplate(mod.modResults.contents, anchor, anchor + startInKotlin(keys))
    return mod
  })
  return withAppDelegate(withAndroid, (mod) => {
    const anchor = 'let delegate = ReactNativeDelegate()'
    const started = replaceInTemplate(mod.modResults.contents, anchor, startInSwift(keys) + anchor)
    mod.modResults.contents = replaceInTemplate(
      started,
      'import React\n',
      'import react_native_swrve_plugin\nimport SwrveSDK\nimport React\n',
    )
    return mod
  })
}
