import { File, Paths } from 'expo-file-system'
import { withSandboxHost } from '#/platform/settings/withSandboxHost'
import { system } from '#/platform/system'
import { parseCountryConfigs } from './schema'
import type { ConfigurationFile } from './types'

const CONFIG_FILE_PATH_IOS = 'config.json'
const CONFIG_FILE_PATH_ANDROID = 'asset:///custom/config.json'

export const configurationFile: ConfigurationFile = {
  async read() {
    const file =
      system.os === 'ios' ? new File(Paths.bundle, CONFIG_FILE_PATH_IOS) : new File(CONFIG_FILE_PATH_ANDROID)
    return parseCountryConfigs(JSON.parse(withSandboxHost(await file.text())))
  },
}
