import assert from 'node:assert/strict'
import { cpSync, readFileSync, symlinkSync } from 'node:fs'
import path from 'node:path'
import { NATIVE_VENDORS } from '../../plugins/withoutVendors'
import { runExpo } from './runExpo'

const PREBUILD_INPUTS = [
  'app.config.ts',
  'package.json',
  'firebase.json',
  'config/sandbox',
  'plugins',
  'res',
  'src/platform',
  'src/services/language/shipped',
]

const MANIFEST = 'android/app/src/main/AndroidManifest.xml'
const INFO_PLIST = 'ios/Vantaros/Info.plist'

type Expectations = Record<string, string[]>

const IN_EVERY_VARIANT: Expectations = {
  [MANIFEST]: ['vantaros', 'vantarosmkt', 'vantaros.auth', 'tel', 'market', 'bepgenapp'].map(
    (scheme) => `android:scheme="${scheme}"`,
  ),
  [INFO_PLIST]: ['>vantaros.auth<', '>bepgenapp<', 'NSLocationWhenInUseUsageDescription'],
  'ios/Vantaros/Supporting/fr.lproj/InfoPlist.strings': ['NSLocationWhenInUseUsageDescription = "Votre'],
  'ios/Vantaros.xcodeproj/project.pbxproj': ['config.json in Resources', 'library-licenses.txt in Resources'],
  'android/app/src/main/assets/custom/license-list.html': ['react-native'],
}

const IN_RELEASE: Expectations = {
  [MANIFEST]: ['AutoLogAppEventsEnabled" android:value="false"', 'android:autoVerify="true"'],
  'android/app/src/main/java/example/vantaros/dummy/MainApplication.kt': ['SwrvePlugin.createInstance'],
  'ios/Vantaros/AppDelegate.swift': [
    'SwrvePlugin.initWithAppID',
    'FirebaseApp.configure',
    'RedirectComponent',
  ],
  'ios/Podfile': ['$RNFirebaseDisableSPM = true'],
  'ios/Podfile.properties.json': ['"ios.useFrameworks": "static"'],
}

const IN_SANDBOX: Expectations = { 'android/settings.gradle': NATIVE_VENDORS, 'ios/Podfile': NATIVE_VENDORS }

/** Prebuild rewrites package.json, so it runs in a copy of the project. */
function prebuild(project: string, env: Record<string, string>) {
  for (const input of PREBUILD_INPUTS) cpSync(input, path.join(project, input), { recursive: true })
  symlinkSync(path.resolve('node_modules'), path.join(project, 'node_modules'), 'junction')
  runExpo(['prebuild', '--no-install'], { cwd: project, env })
}

function checkProject(project: string, configFolder: string, expectations: Expectations) {
  const read = (file: string) => readFileSync(path.join(project, file), 'utf8')
  const configuration = readFileSync(path.join(configFolder, 'config.json'), 'utf8')
  for (const file of ['android/app/src/main/assets/custom/config.json', 'ios/Vantaros/config.json']) {
    assert.ok(read(file) === configuration, `${file} is not the chosen config.json`)
  }
  for (const [file, texts] of [...Object.entries(IN_EVERY_VARIANT), ...Object.entries(expectations)]) {
    for (const text of texts) assert.ok(read(file).includes(text), `${file} lacks ${text}`)
  }
}

export function checkReleaseProjects(project: string, configFolder: string) {
  prebuild(project, { APP_VARIANT: 'release', APP_CONFIG_DIR: configFolder })
  checkProject(project, configFolder, IN_RELEASE)
}

export function checkSandboxProjects(project: string) {
  prebuild(project, { APP_VARIANT: 'sandbox' })
  checkProject(project, 'config/sandbox', IN_SANDBOX)
}
