/*
 * Checks that a generated project links exactly the native libraries it should, and that their
 * Gradle scripts avoid what Gradle 9 removed. For each system it reads the exclusions from the
 * project file, runs Expo's autolinking with them in two passes, and compares the names found with
 * the expected list. The Android folders that the same passes report are then searched for the
 * removed names. The project must have been generated first, with its `node_modules` in place.
 */
import assert from 'node:assert/strict'
import { execFileSync } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import * as v from 'valibot'

/** What every variant links besides Expo's own modules. A new native library goes here, or among the vendors. */
const COMMON_LIBRARIES = [
  '@react-native-async-storage/async-storage',
  '@react-native-community/netinfo',
  '@react-native-picker/picker',
  'react-native-pager-view',
  'react-native-safe-area-context',
  'react-native-screens',
  'react-native-svg',
  'react-native-webview',
]
const EXPO_MODULE = /^@?expo\b/

/** Each system links in two passes, and its project file tells each pass what to leave out. */
const SYSTEMS = {
  android: {
    projectFile: 'android/settings.gradle',
    reactNativeExclusions: /rnConfigCommand \+ \['--exclude', (.*)\]/,
    expoExclusions: /expoAutolinking\.exclude = \[(.*)\]/,
    ownModules: ['intent-launcher'],
  },
  ios: {
    projectFile: 'ios/Podfile',
    reactNativeExclusions: /config_command \+ \['--exclude', (.*)\]/,
    expoExclusions: /use_expo_modules!\(exclude: \[(.*)\]/,
    ownModules: [],
  },
}

/**
 * The word boundaries matter: `destinationDir` is caught, but its successor `destinationDirectory`
 * is not.
 */
const REMOVED_IN_GRADLE_9 = /\bdestinationDir\b|\bjcenter\(\)/
// Texts are matched too, so that neither a file pattern nor an address is taken for the start of a comment.
const TEXT_OR_COMMENT = /'.*?'|".*?"|\/\/.*|\/\*[^]*?\*\//g

const gradleProject = v.object({ sourceDir: v.string() })
const reactNativeModulesSchema = v.object({
  dependencies: v.record(
    v.string(),
    v.object({ platforms: v.object({ android: v.nullish(gradleProject) }) }),
  ),
})
const expoModulesSchema = v.object({
  modules: v.array(v.object({ packageName: v.string(), projects: v.optional(v.array(gradleProject), []) })),
})

function linkedLibraries(project: string, system: keyof typeof SYSTEMS) {
  const { projectFile, reactNativeExclusions, expoExclusions } = SYSTEMS[system]
  const settings = readFileSync(path.join(project, projectFile), 'utf8')

  function autolink(command: string, platform: string, exclusions: RegExp): unknown {
    // Takes the list between the brackets apart: `'a', 'b'` becomes `a` and `b`, and each is
    // passed with an `--exclude` of its own. If the line is not in the project file, nothing is
    // excluded.
    const excluded = exclusions.exec(settings)?.[1]?.match(/[^', ]+/g) ?? []
    const args = [
      command,
      '--json',
      '--platform',
      platform,
      ...excluded.flatMap((name) => ['--exclude', name]),
    ]
    const program = require.resolve('expo/bin/autolinking')
    // Runs in the generated project, so that its dependencies are the ones resolved.
    return JSON.parse(execFileSync(process.execPath, [program, ...args], { cwd: project, encoding: 'utf8' }))
  }

  const { dependencies } = v.parse(
    reactNativeModulesSchema,
    autolink('react-native-config', system, reactNativeExclusions),
  )
  // Expo's own pass calls the platform `apple` where the other says `ios`.
  const { modules } = v.parse(
    expoModulesSchema,
    autolink('resolve', system === 'ios' ? 'apple' : system, expoExclusions),
  )
  // A library without an Android project adds a name but no folder.
  return {
    names: [...Object.keys(dependencies), ...modules.map(({ packageName }) => packageName)],
    gradleFolders: [
      ...Object.values(dependencies).flatMap(({ platforms }) => platforms.android ?? []),
      ...modules.flatMap(({ projects }) => projects),
    ].map(({ sourceDir }) => sourceDir),
  }
}

function checkGradleScripts(folder: string) {
  for (const name of readdirSync(folder).filter((file) => /.\.gradle(\.kts)?$/.test(file))) {
    const file = path.join(folder, name)
    // Texts and comments are removed first, so a `jcenter()` that is only mentioned in a comment
    // does not count.
    const removed = REMOVED_IN_GRADLE_9.exec(readFileSync(file, 'utf8').replace(TEXT_OR_COMMENT, ''))
    assert.ok(!removed, `${file} uses ${removed?.[0]}, which Gradle 9 no longer has. Mend it in patches/.`)
  }
}

/** Runs autolinking as Gradle and CocoaPods would for a generated project. */
export function checkLinkedLibraries(project: string, vendors: string[]) {
  for (const system of ['android', 'ios'] as const) {
    const { names, gradleFolders } = linkedLibraries(project, system)
    // Both passes may report the same library, hence the set. The comparison works both ways: an
    // unexpected library fails it just as a missing one does.
    assert.deepEqual(
      [...new Set(names)].filter((name) => !EXPO_MODULE.test(name)).sort(),
      [...COMMON_LIBRARIES, ...SYSTEMS[system].ownModules, ...vendors].sort(),
    )
    gradleFolders.forEach(checkGradleScripts)
  }
}
