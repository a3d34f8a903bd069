import { appendFile, readFile } from 'node:fs/promises'
import path from 'node:path'
import {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins'
import isEqual from 'lodash/isEqual'
import uniqWith from 'lodash/uniqWith'
import { replaceInTemplate } from './replaceInTemplate'

type Keys = { appId: number; apiKey: string }

/** The event that the app sends when the customer agrees to notifications; Swrve then asks the system. */
const PERMISSION_EVENT = 'user-consented-push-notification'

const HEADER_IMPORT = '\n#import "SwrvePlugin.h"\n'

/** Android hands a push to one service only. This outranks that of expo-notifications, whose pushes we don't use. */
const MESSAGING_SERVICE = {
  $: { 'android:name': 'com.swrve.sdk.SwrveFirebaseMessagingService', 'android:exported': 'false' as const },
  'intent-filter': [{ action: [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }] }],
}

const startInKotlin = ({ appId, apiKey }: Keys) => `
    val swrveConfig = com.swrve.sdk.config.SwrveConfig()
    swrveConfig.isAutoStartLastUser = false
    val swrveChannel =
      if (android.os.Build.VERSION.SDK_INT < android.os.Build.VERSION_CODES.O) null
      else android.app.NotificationChannel("offers", getString(R.string.app_name), android.app.NotificationManager.IMPORTANCE_DEFAULT)
    swrveConfig.notificationConfig =
      com.swrve.sdk.SwrveNotificationConfig.Builder(R.drawable.notification_icon, R.drawable.notification_icon, swrveChannel)
        .activityClass(MainActivity::class.java)
        .pushNotificationPermissionEvents(listOf("${PERMISSION_EVENT}"))
        .build()
    com.swrve.reactnative.SwrvePlugin.createInstance(this, ${appId}, "${apiKey}", swrveConfig)`

const startInSwift = ({ appId, apiKey }: Keys) => `let swrveConfig = SwrveConfig()
    swrveConfig.autoStartLastUser = false
    swrveConfig.pushEnabled = true
    swrveConfig.pushNotificationPermissionEvents = ["${PERMISSION_EVENT}"]
    SwrvePlugin.initWithAppID(${appId}, apiKey: "${apiKey}", config: swrveConfig)

    `

const withSwrveOnAndroid: ConfigPlugin<Keys> = (config, keys) => {
  const started = withMainApplication(config, (mod) => {
    const anchor = 'super.onCreate()'
    mod.modResults.contents = replaceInTemplate(mod.modResults.contents, anchor, anchor + startInKotlin(keys))
    return mod
  })
  return withAndroidManifest(started, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    application.service = uniqWith([...(application.service ?? []), MESSAGING_SERVICE], isEqual)
    return mod
  })
}

const withSwrveOnIos: ConfigPlugin<Keys> = (config, keys) =>
  withAppDelegate(config, async (mod) => {
    const anchor = 'let delegate = ReactNativeDelegate()'
    const started = replaceInTemplate(mod.modResults.contents, anchor, startInSwift(keys) + anchor)
    mod.modResults.contents = replaceInTemplate(started, 'import React\n', 'import SwrveSDK\nimport React\n')

    // Expo builds the plugin's pod as a static library without a module, so Swift cannot import it.
    const folder = path.dirname(mod.modResults.path)
    const header = path.join(folder, `${path.basename(folder)}-Bridging-Header.h`)
    if (!(await readFile(header, 'utf8')).includes(HEADER_IMPORT)) await appendFile(header, HEADER_IMPORT)
    return mod
  })

/**
 * Swrve can only be created from native code, and brings no plugin that does it. By default it would track its last
 * user from launch, before any consent; here it waits for the app to identify someone.
 */
export const withSwrve: ConfigPlugin<Keys> = (config, keys) =>
  withSwrveOnIos(withSwrveOnAndroid(config, keys), keys)
