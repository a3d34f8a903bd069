/*
 * Declares URL schemes in Android's manifest and in iOS's Info.plist. Entries already there are
 * kept and repeats dropped, so applying the same schemes again adds nothing.
 */
import { withAndroidManifest, withInfoPlist, type ConfigPlugin } from 'expo/config-plugins'
import isEqual from 'lodash/isEqual'
import uniqWith from 'lodash/uniqWith'

const viewIntent = (scheme: string) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
})

/** Both systems answer "cannot open" for any scheme that the app has not declared. */
export const withUrlQueries: ConfigPlugin<{ android: string[]; ios: string[] }> = (config, schemes) => {
  const withAndroid = withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults
    // Whole entries are compared: the same schemes in another order count as different and would
    // stand beside the first.
    manifest.queries = uniqWith([...manifest.queries, { intent: schemes.android.map(viewIntent) }], isEqual)
    return mod
  })
  return withInfoPlist(withAndroid, (mod) => {
    const declared = mod.modResults.LSApplicationQueriesSchemes ?? []
    mod.modResults.LSApplicationQueriesSchemes = [...new Set([...declared, ...schemes.ios])]
    return mod
  })
}
