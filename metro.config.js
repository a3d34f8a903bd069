const { readFileSync } = require('node:fs')
const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const isRelease = process.env.APP_VARIANT === 'release'
const configFolder = path.resolve(
  __dirname,
  isRelease ? (process.env.APP_CONFIG_DIR ?? 'config/release') : 'config/sandbox',
)

/** Development pages (the catalogue, the benchmark's bare frame) take the app's place as the root. */
const rootModule = process.env.APP_ROOT_MODULE

const VENDOR_SDK = /^(#\/platform\/[\w-]+)\/sdk$/

function redirect(moduleName) {
  // Metro takes the CommonJS build for this entry, a second copy of the library. What redux-observable, the one that
  // asks for it, needs is in the main entry too.
  if (moduleName === 'rxjs/operators') return 'rxjs'
  if (moduleName === '#config/settings.json') return path.join(configFolder, 'settings.json')
  if (rootModule && moduleName === '#/app/registerRoot') return path.resolve(__dirname, rootModule)
  return isRelease ? moduleName : moduleName.replace(VENDOR_SDK, '$1/stand-in')
}

const config = getDefaultConfig(__dirname)

// Metro's cache follows the Babel configuration, but not the plugins that it names.
config.cacheVersion = readFileSync(require.resolve('./plugins/trimLocaleData'), 'utf8')

config.watchFolders = [...config.watchFolders, configFolder]
config.resolver.blockList = [
  config.resolver.blockList,
  new RegExp(`^${path.join(__dirname, '(dist|test-results)')}`),
].flat()
config.resolver.resolveRequest = (context, moduleName, platform) =>
  context.resolveRequest(context, redirect(moduleName), platform)

// A module is evaluated when it is first used, so a launch pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

module.exports = config
