import {
  withEntitlementsPlist,
  withPodfile,
  withSettingsGradle,
  type ConfigPlugin,
} from 'expo/config-plugins'
import { replaceInTemplate } from './replaceInTemplate'

export const NATIVE_VENDORS = [
  '@adyen/react-native',
  '@invertase/react-native-apple-authentication',
  '@react-native-firebase/analytics',
  '@react-native-firebase/app',
  '@react-native-firebase/perf',
  '@react-native-google-signin/google-signin',
  'newrelic-react-native-agent',
  'react-native-fbsdk-next',
  'react-native-maps',
  'react-native-onetrust-cmp',
  'react-native-swrve-plugin',
]

// A list of single-quoted texts reads the same in Groovy and in Ruby.
const list = (items: string[]) => `[${items.map((item) => `'${item}'`).join(', ')}]`
const NAMES = list(NATIVE_VENDORS)
const ARGUMENTS = list(['--exclude', ...NATIVE_VENDORS])

type Edit = [anchor: string, replacement: string]

// Each system links React Native modules and Expo modules separately, and some vendors are both.
const GRADLE_EDITS: Edit[] = [
  ['(expoAutolinking.rnConfigCommand)', `(expoAutolinking.rnConfigCommand + ${ARGUMENTS})`],
  [
    'expoAutolinking.useExpoModules()',
    `expoAutolinking.exclude = ${NAMES}\nexpoAutolinking.useExpoModules()`,
  ],
]
const PODFILE_EDITS: Edit[] = [
  ['use_native_modules!(config_command)', `use_native_modules!(config_command + ${ARGUMENTS})`],
  ['use_expo_modules!', `use_expo_modules!(exclude: ${NAMES})`],
]

const edited = (contents: string, edits: Edit[]) =>
  edits.reduce((text, edit) => replaceInTemplate(text, ...edit), contents)

/** No push reaches this variant, and a free Apple team cannot sign the entitlement that expo-notifications adds. */
const withoutPush: ConfigPlugin = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['aps-environment']
    return mod
  })

/** Autolinking links every installed vendor, and several crash at launch without their keys. */
export const withoutVendors: ConfigPlugin = (config) => {
  const withAndroid = withSettingsGradle(withoutPush(config), (mod) => {
    mod.modResults.contents = edited(mod.modResults.contents, GRADLE_EDITS)
    return mod
  })
  return withPodfile(withAndroid, (mod) => {
    mod.modResults.contents = edited(mod.modResults.contents, PODFILE_EDITS)
    return mod
  })
}
