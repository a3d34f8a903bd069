import { cp } from 'node:fs/promises'
import path from 'node:path'
import { IOSConfig, withDangerousMod, withXcodeProject, type ConfigPlugin } from 'expo/config-plugins'

const withAndroidAsset: ConfigPlugin<string> = (config, file) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      await cp(file, path.join(mod.modRequest.platformProjectRoot, 'app/src/main/assets/custom/config.json'))
      return mod
    },
  ])

const withIosResource: ConfigPlugin<string> = (config, file) =>
  withXcodeProject(config, async (mod) => {
    const groupName = IOSConfig.XcodeUtils.getProjectName(mod.modRequest.projectRoot)
    const filepath = path.join(groupName, 'config.json')
    await cp(file, path.join(mod.modRequest.platformProjectRoot, filepath))

    IOSConfig.XcodeUtils.addResourceFileToGroup({
      // eslint-disable-next-line @typescript-eslint/no-unsafe-assignment -- the xcode package has no types
      project: mod.modResults,
      groupName,
      filepath,
      isBuildFile: true,
    })
    return mod
  })

/** Ships the market records: as the asset "custom/config.json" on Android, at the bundle's root on iOS. */
export const withConfigurationFile: ConfigPlugin<string> = (config, file) =>
  withIosResource(withAndroidAsset(config, file), file)
