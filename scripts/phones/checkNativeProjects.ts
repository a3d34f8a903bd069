/*
 * Generates the native projects of a variant and checks that the config plugins left the right
 * things in them. Each exported check first runs prebuild in the given folder, then looks for
 * expected and forbidden texts in the generated files. After that it starts Node as the native
 * builds do, to see which variant reaches the bundler, and ends with the linked libraries. All the
 * later steps read what prebuild wrote, so it has to come first.
 */
import assert from 'node:assert/strict'
import { execFileSync } from 'node:child_process'
import { cpSync, readFileSync, symlinkSync } from 'node:fs'
import path from 'node:path'
import { NATIVE_VENDORS } from '../../plugins/withoutVendors'
import { checkLinkedLibraries } from './checkLinkedLibraries'
import { runExpo } from './runExpo'

/**
 * Prebuild sees only what is listed here, along with `node_modules`. A file that the app config or
 * a plugin starts to read must be added, or prebuild will not find it in the copy.
 */
const PREBUILD_INPUTS = [
  'app.config.ts',
  'package.json',
  'firebase.json',
  'config/sandbox',
  'modules',
  'plugins',
  'res',
  'src/navigation/links/linkTarget.ts',
  'src/platform',
  'src/services/language/shipped',
]

const MANIFEST = 'android/app/src/main/AndroidManifest.xml'
const INFO_PLIST = 'ios/Vantaros/Info.plist'
const APP_DELEGATE = 'ios/Vantaros/AppDelegate.swift'
const ENTITLEMENTS = 'ios/Vantaros/Vantaros.entitlements'

/** By file, the texts that it must hold and those that it must not. */
type Expectations = Record<string, (string | { not: string })[]>

/**
 * The texts are compared literally, so line breaks and indentation count. A template that indents
 * differently fails the check even if it means the same.
 */
const IN_EVERY_VARIANT: Expectations = {
  [MANIFEST]: ['vantaros', 'vantarosmkt', 'vantaros.auth', 'tel', 'market', 'bepgenapp'].map(
    (scheme) => `android:scheme="${scheme}"`,
  ),
  [INFO_PLIST]: [
    '>vantaros.auth<',
    '>bepgenapp<',
    'NSLocationWhenInUseUsageDescription',
    'NSMotionUsageDescription',
    'NSPhotoLibraryUsageDescription',
    '<string>EXExpoAppSceneDelegate</string>',
    '<string>vantaros</string>\n      <string>tel</string>',
    { not: 'Allow $(PRODUCT_NAME)' },
  ],
  'android/app/build.gradle': ['"--require", file("../variant.js")'],
  'ios/Vantaros/Supporting/fr.lproj/InfoPlist.strings': [
    'NSLocationWhenInUseUsageDescription = "Votre',
    'NSPhotoLibraryUsageDescription = "Vantaro’s prend',
  ],
  'ios/Vantaros.xcodeproj/project.pbxproj': ['config.json in Resources', 'library-licenses.txt in Resources'],
  'android/app/src/main/assets/custom/license-list.html': ['react-native'],
}

/**
 * Both variants need this, but their `MainActivity.kt` lies in a folder named after each one's
 * package, so it cannot be listed for every variant.
 */
const FORGETS_OLD_LINK = 'intent.data = null\n    super.onCreate(null)'

const IN_RELEASE: Expectations = {
  [MANIFEST]: [
    'AutoLogAppEventsEnabled" android:value="false"',
    'android:autoVerify="true"',
    'android:pathPrefix="/store-search"',
    'SYSTEM_ALERT_WINDOW" tools:node="remove"',
    'com.swrve.sdk.SwrveFirebaseMessagingService" android:exported="false"',
    'com.google.firebase.MESSAGING_EVENT',
  ],
  'android/app/src/main/java/example/vantaros/dummy/MainApplication.kt': [
    'SwrvePlugin.createInstance',
    'isAutoStartLastUser = false',
    'Builder(R.drawable.notification_icon, R.drawable.notification_icon, swrveChannel)',
  ],
  'android/app/src/main/java/example/vantaros/dummy/MainActivity.kt': [
    FORGETS_OLD_LINK,
    'AdyenCheckout.handleIntent(intent)\n    setIntent(intent)',
  ],
  'ios/Vantaros/Vantaros-Bridging-Header.h': ['#import "SwrvePlugin.h"'],
  [ENTITLEMENTS]: ['aps-environment'],
  [APP_DELEGATE]: [
    'SwrvePlugin.initWithAppID',
    'autoStartLastUser = false',
    { not: 'import react_native_swrve_plugin' },
    'FirebaseApp.configure',
    'RedirectComponent',
  ],
  'ios/Podfile': ['$RNFirebaseDisableSPM = true'],
  'ios/Podfile.properties.json': ['"ios.useFrameworks": "static"', 'react-native-onetrust-cmp'],
}

// A free Apple team can sign none of the entitlements that the release has.
const IN_SANDBOX: Expectations = {
  [ENTITLEMENTS]: [{ not: '<key>' }],
  'android/app/src/main/java/example/vantaros/sandbox/MainActivity.kt': [
    FORGETS_OLD_LINK,
    'super.onNewIntent(intent)\n    setIntent(intent)',
  ],
}

/** Prebuild rewrites package.json, so it runs in a copy of the project. */
function prebuild(project: string, env: Record<string, string>) {
  // The inputs are relative to the current folder, so this must be run from the root of the
  // repository.
  for (const input of PREBUILD_INPUTS) cpSync(input, path.join(project, input), { recursive: true })
  // The packages are linked, not copied, which is quick but means that the project shares them
  // with the repository. `junction` matters only on Windows, where it needs an absolute target and
  // no special rights. An existing link makes this throw, so each check needs a fresh folder.
  symlinkSync(path.resolve('node_modules'), path.join(project, 'node_modules'), 'junction')
  runExpo(['prebuild', '--no-install'], { cwd: project, env })
}

function checkProject(project: string, configFolder: string, expectations: Expectations) {
  const read = (file: string) => readFileSync(path.join(project, file), 'utf8')
  const configuration = readFileSync(path.join(configFolder, 'config.json'), 'utf8')
  for (const file of ['android/app/src/main/assets/custom/config.json', 'ios/Vantaros/config.json']) {
    // Comparing with `===` inside `ok` keeps the failure to one line, where `equal` would print
    // the differences between the two files.
    assert.ok(read(file) === configuration, `${file} is not the chosen config.json`)
  }
  // The two lists are run through one after the other, not merged into one object. Both have an
  // entry for the manifest, and a merge would keep only the later one.
  for (const [file, texts] of [...Object.entries(IN_EVERY_VARIANT), ...Object.entries(expectations)]) {
    for (const text of texts) {
      if (typeof text === 'string') assert.ok(read(file).includes(text), `${file} lacks ${text}`)
      else assert.ok(!read(file).includes(text.not), `${file} holds ${text.not}`)
    }
  }
}

/** Starts Node as Gradle and Xcode do for the bundler, from a shell that names something else. */
function checkCarriedVariant(project: string, variant: string, configFolder: string) {
  // The shell names a wrong variant on purpose. If the generated files did not set their own
  // values, "other other" would come out and the comparison would fail.
  const env = { ...process.env, APP_VARIANT: 'other', APP_CONFIG_DIR: 'other' }
  // The first command preloads the script that the Gradle file names in its `--require`. The
  // second reads Xcode's environment file into the shell, which passes on to Node only what that
  // file exports.
  for (const node of ['node --require ./android/variant.js', '. ios/.xcode.env; node']) {
    const command = `${node} --print 'process.env.APP_VARIANT + " " + process.env.APP_CONFIG_DIR'`
    const seen = execFileSync('sh', ['-c', command], { cwd: project, env, encoding: 'utf8' })
    assert.equal(seen.trim(), `${variant} ${configFolder}`)
  }
}

/**
 * `configFolder` is read from here, but also handed to a prebuild that runs inside `project`. An
 * absolute path means the same folder in both.
 */
export function checkReleaseProjects(project: string, configFolder: string) {
  prebuild(project, { APP_VARIANT: 'release', APP_CONFIG_DIR: configFolder })
  checkProject(project, configFolder, IN_RELEASE)
  checkCarriedVariant(project, 'release', configFolder)
  checkLinkedLibraries(project, NATIVE_VENDORS)
}

export function checkSandboxProjects(project: string) {
  prebuild(project, { APP_VARIANT: 'sandbox' })
  checkProject(project, 'config/sandbox', IN_SANDBOX)
  // No folder was given to prebuild, so the project should have settled on its own copy of the
  // sandbox's, by its full path.
  checkCarriedVariant(project, 'sandbox', path.join(project, 'config/sandbox'))
  // With no vendors to expect, a vendor SDK that is still linked fails the check.
  checkLinkedLibraries(project, [])
}
