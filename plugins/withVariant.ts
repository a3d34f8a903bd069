import { readFile, writeFile } from 'node:fs/promises'
import path from 'node:path'
import { withAppBuildGradle, withDangerousMod, type ConfigPlugin } from 'expo/config-plugins'
import type { Build } from './readBuild'
import { replaceInTemplate } from './replaceInTemplate'

type Environment = Record<string, string>

const GRADLE_SCRIPT = 'variant.js'
const XCODE_HEADING = '\n# The variant for which this project was generated.\n'

const shellQuoted = (text: string) => `'${text.replaceAll("'", `'\\''`)}'`

/** Gradle's bundling task takes no environment, but it does take arguments for Node. */
const withGradleEnvironment: ConfigPlugin<Environment> = (config, environment) =>
  withAppBuildGradle(config, async (mod) => {
    await writeFile(
      path.join(mod.modRequest.platformProjectRoot, GRADLE_SCRIPT),
      `Object.assign(process.env, ${JSON.stringify(environment)})\n`,
    )
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      '// nodeExecutableAndArgs = ["node"]',
      `nodeExecutableAndArgs = ["node", "--require", file("../${GRADLE_SCRIPT}").absolutePath]`,
    )
    return mod
  })

const withXcodeEnvironment: ConfigPlugin<Environment> = (config, environment) =>
  withDangerousMod(config, [
    'ios',
    async (mod) => {
      const file = path.join(mod.modRequest.platformProjectRoot, '.xcode.env')
      const [template = ''] = (await readFile(file, 'utf8')).split(XCODE_HEADING)
      const lines = Object.entries(environment).map(([name, text]) => `export ${name}=${shellQuoted(text)}\n`)
      await writeFile(file, template + XCODE_HEADING + lines.join(''))
      return mod
    },
  ])

/** Xcode and Android Studio bundle the script without our shell's environment, so each project carries its own. */
export const withVariant: ConfigPlugin<Build> = (config, { isRelease, folder }) => {
  const environment = {
    APP_VARIANT: isRelease ? 'release' : 'sandbox',
    APP_CONFIG_DIR: folder,
    // Through this `expo run` offers a script that it has bundled beforehand, for the variant of its shell.
    __EXPO_EAGER_BUNDLE_OPTIONS: '',
  }
  return withXcodeEnvironment(withGradleEnvironment(config, environment), environment)
}
