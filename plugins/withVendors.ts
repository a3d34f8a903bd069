/*
 * Sets up the vendors' native SDKs from settings.json, the Firebase files in the build's folder
 * and one market's record. The keys pass through schemas before a plugin receives them. The
 * service files and entitlements go into the config first, then the list of plugins is applied,
 * and Swrve wraps the result last if the settings enable it.
 */
import { withPlugins, type ConfigPlugin } from 'expo/config-plugins'
import * as v from 'valibot'
import { parseNamed } from '../src/platform/settings/parseNamed'
import { positiveInteger, text } from '../src/platform/settings/schema'
import { readJson, requireFile, type Build } from './readBuild'
import { withSwrve } from './withSwrve'

// What the native projects need of settings.json.
const applePaySchema = v.object({
  APPLE_PAY_MERCHANT_ID: v.pipe(v.string(), v.startsWith('merchant.', 'must start with "merchant."')),
})
/**
 * Kept apart from the Apple Pay schema so that a build with Swrve switched off needs neither key.
 * The API key is pasted between double quotes into Kotlin and Swift source, where a quote or a
 * backslash would break the generated code.
 */
const swrveSchema = v.object({
  SWRVE_APP_ID: positiveInteger,
  SWRVE_API_KEY: v.pipe(v.string(), v.regex(/^[\w-]+$/, 'must be letters, digits and hyphens')),
})

const vendorKeysSchema = v.object({
  FACEBOOK_ID: text,
  FACEBOOK_CLIENT_TOKEN: text,
  GOOGLE_MAPS_API_KEY: text,
  APP_GROUP_IDENTIFIER: v.pipe(v.string(), v.startsWith('group.', 'must start with "group."')),
})

/** The native side of every vendor, for the release variant. */
export const withVendors: ConfigPlugin<Build> = (config, { folder, settings, markets: [market] }) => {
  const nativeSettings = readJson(folder, 'settings.json')
  const { APPLE_PAY_MERCHANT_ID } = parseNamed('settings.json', applePaySchema, nativeSettings)
  // The first market's record supplies the keys for the whole build; further markets are not
  // looked at here.
  const keys = parseNamed(`The ${market.COUNTRY} record of config.json`, vendorKeysSchema, market)

  // The Firebase plugin takes the paths of its service files from the config, so they must be set
  // before the plugins below are applied.
  config.android = { ...config.android, googleServicesFile: requireFile(folder, 'google-services.json') }
  config.ios = {
    ...config.ios,
    googleServicesFile: requireFile(folder, 'GoogleService-Info.plist'),
    entitlements: { ...config.ios?.entitlements, 'com.apple.developer.applesignin': ['Default'] },
  }

  // Two values are derived: FACEBOOK_ID "123" gives the scheme "fb123", and IOS_BUNDLE_ID
  // "com.example.app" gives the widgets "com.example.app.widgets". Apple requires an extension's
  // identifier to begin with that of its app.
  const configured = withPlugins(config, [
    // Firebase's pods only build as static frameworks, which its Swift package cannot be part of.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/perf',
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBPerf', 'react-native-onetrust-cmp'],
        },
      },
    ],
    '@react-native-google-signin/google-signin',
    [
      'react-native-fbsdk-next',
      {
        appID: keys.FACEBOOK_ID,
        clientToken: keys.FACEBOOK_CLIENT_TOKEN,
        displayName: config.name,
        scheme: `fb${keys.FACEBOOK_ID}`,
        // Consent turns these on. firebase.json does the same for Firebase.
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
      },
    ],
    'newrelic-react-native-agent',
    ['@adyen/react-native', { merchantIdentifier: APPLE_PAY_MERCHANT_ID, useFrameworks: true }],
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: keys.GOOGLE_MAPS_API_KEY, iosGoogleMapsApiKey: keys.GOOGLE_MAPS_API_KEY },
    ],
    [
      'expo-widgets',
      {
        bundleIdentifier: `${market.IOS_BUNDLE_ID}.widgets`,
        groupIdentifier: keys.APP_GROUP_IDENTIFIER,
        enablePushNotifications: true,
      },
    ],
  ])
  if (!settings.IS_SWRVE_SDK_ENABLED) return configured

  const swrve = parseNamed('settings.json', swrveSchema, nativeSettings)
  return withSwrve(configured, { appId: swrve.SWRVE_APP_ID, apiKey: swrve.SWRVE_API_KEY })
}
