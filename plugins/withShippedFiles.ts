/*
 * Copies files into the generated native projects, with a separate list for each platform. On
 * Android the copy is enough, since Gradle packs what lies under the assets folder. On iOS each
 * file must also be registered in the Xcode project, or it would stay on disk and never reach the
 * bundle.
 */
import { cp } from 'node:fs/promises'
import path from 'node:path'
import { IOSConfig, withDangerousMod, withXcodeProject, type ConfigPlugin } from 'expo/config-plugins'

const withAndroidAssets: ConfigPlugin<string[]> = (config, files) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/assets/custom')
      // Only the base name is kept, so of two files with the same name the later one overwrites
      // the earlier.
      for (const file of files) await cp(file, path.join(folder, path.basename(file)))
      return mod
    },
  ])

const withIosResources: ConfigPlugin<string[]> = (config, files) =>
  withXcodeProject(config, async (mod) => {
    const groupName = IOSConfig.XcodeUtils.getProjectName(mod.modRequest.projectRoot)
    for (const file of files) {
      const filepath = path.join(groupName, path.basename(file))
      await cp(file, path.join(mod.modRequest.platformProjectRoot, filepath))

      IOSConfig.XcodeUtils.addResourceFileToGroup({
        // eslint-disable-next-line @typescript-eslint/no-unsafe-assignment -- the xcode package has no types
        project: mod.modResults,
        groupName,
        filepath,
        isBuildFile: true,
      })
    }
    return mod
  })

/** Packs files with the app: in the asset folder "custom" on Android, at the bundle's root on iOS. */
export const withShippedFiles: ConfigPlugin<{ android: string[]; ios: string[] }> = (
  config,
  { android, ios },
) => withIosResources(withAndroidAssets(config, android), ios)
