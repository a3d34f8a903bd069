// Expo compiles this file only; the hook lets it import other TypeScript files.
import 'tsx/cjs'
import path from 'node:path'
import type { ConfigContext, ExpoConfig } from 'expo/config'
import { withPlugins } from 'expo/config-plugins'
import { version } from './package.json'
import { readBuild } from './plugins/readBuild'
import { DEFAULT_PROMPTS, LOCALISED_PROMPTS } from './plugins/systemPrompts'
import { withLatestLink } from './plugins/withLatestLink'
import { withoutVendors } from './plugins/withoutVendors'
import { withShippedFiles } from './plugins/withShippedFiles'
import { withUrlQueries } from './plugins/withUrlQueries'
import { withVariant } from './plugins/withVariant'
import { withVendors } from './plugins/withVendors'
import { withWebLinks } from './plugins/withWebLinks'
import { APP_NAME } from './src/platform/settings/appName'
import { LICENCE_FILES } from './src/platform/shipped-files/licenceFiles'
import { SPLASH_COLOUR } from './src/platform/splash/splashColour'

const LINK_SCHEME = 'vantaros'
const PAYMENT_APP_SCHEMES = ['bepgenapp', 'line']

/** Libraries declare these for calls that the app never makes. */
const UNUSED_PERMISSIONS = ['READ_PHONE_STATE', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE']
/** Only React Native's development tools draw over other apps. */
const DEVELOPMENT_PERMISSIONS = ['SYSTEM_ALERT_WINDOW']

export default function appConfig({ config }: ConfigContext): ExpoConfig {
  const build = readBuild(process.env)
  const [market] = build.markets
  const { BUILD_NUMBER } = build.settings
  const languages = new Set(build.markets.flatMap(({ LANGUAGES }) => LANGUAGES.split(',').filter(Boolean)))

  const app: ExpoConfig = {
    ...config,
    name: APP_NAME,
    slug: 'vantaros',
    version,
    // Deep links, returns from payment apps, and returns from the identity provider.
    scheme: [LINK_SCHEME, 'vantarosmkt', 'vantaros.auth'],
    orientation: 'portrait',
    userInterfaceStyle: 'light',
    icon: './res/assets/icon.png',
    locales: LOCALISED_PROMPTS,
    experiments: { reactCompiler: true },
    // Without this, Expo's tools take src/app for the routes of a router that the app doesn't use, and say so each time.
    extra: { router: { root: 'src/app' } },
    ios: {
      bundleIdentifier: market.IOS_BUNDLE_ID,
      buildNumber: String(BUILD_NUMBER),
      config: { usesNonExemptEncryption: false },
      // iOS reports only a language that the app declares.
      infoPlist: {
        CFBundleLocalizations: [...languages],
        NSUserTrackingUsageDescription: DEFAULT_PROMPTS.NSUserTrackingUsageDescription,
        // Never shown, but linked libraries name the Photos API, and the App Store then demands a text.
        NSPhotoLibraryUsageDescription: DEFAULT_PROMPTS.NSPhotoLibraryUsageDescription,
      },
    },
    android: {
      package: market.APKTOOL_PACKAGENAME,
      versionCode: BUILD_NUMBER,
      adaptiveIcon: { foregroundImage: './res/assets/adaptive-icon.png', backgroundColor: SPLASH_COLOUR },
      // The stored order holds the customer's name and address.
      allowBackup: false,
      blockedPermissions: [...UNUSED_PERMISSIONS, ...(build.isRelease ? DEVELOPMENT_PERMISSIONS : [])].map(
        (name) => `android.permission.${name}`,
      ),
    },
    web: { output: 'single', favicon: './res/assets/icon.png' },
    plugins: [
      [
        'expo-splash-screen',
        { image: './res/assets/splash.png', imageWidth: 200, backgroundColor: SPLASH_COLOUR },
      ],
      [
        'expo-location',
        {
          locationWhenInUsePermission: DEFAULT_PROMPTS.NSLocationWhenInUseUsageDescription,
          locationAlwaysPermission: false,
          locationAlwaysAndWhenInUsePermission: false,
          // Never shown, but the library links CoreMotion, and the App Store then demands a text.
          motionUsagePermission: DEFAULT_PROMPTS.NSMotionUsageDescription,
        },
      ],
      ['expo-secure-store', { faceIDPermission: false }],
      ['expo-notifications', { icon: './res/assets/adaptive-icon.png' }],
      // iOS 27 ends an app at launch that is built with its SDK and has no scenes.
      ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    ],
  }

  const shippedFiles = (system: 'android' | 'ios') => [
    path.join(build.folder, 'config.json'),
    ...[LICENCE_FILES.libraries, LICENCE_FILES[system]].map((name) => path.resolve('res/licences', name)),
  ]

  const shared = withPlugins(app, [
    [withVariant, build],
    [withShippedFiles, { android: shippedFiles('android'), ios: shippedFiles('ios') }],
    [
      withUrlQueries,
      {
        android: ['tel', 'mailto', 'market', ...PAYMENT_APP_SCHEMES],
        // Our own too: Swrve opens a push's link only if iOS says that an app can.
        ios: [LINK_SCHEME, 'tel', 'mailto', 'itms-apps', 'app-prefs', ...PAYMENT_APP_SCHEMES],
      },
    ],
  ])
  return withLatestLink(
    build.isRelease ? withVendors(withWebLinks(shared, build.markets), build) : withoutVendors(shared),
  )
}
