/*
 * Prepares the runtime and registers the root component as a side effect of being imported. Intl
 * and the splash hold come before the registration, so both are in place at the first render.
 */
import { AppRegistry, LogBox } from 'react-native'
import { installIntl } from '#/platform/intl'
import { registerRoot } from '#/platform/root-component'
import { settings } from '#/platform/settings'
import { splash } from '#/platform/splash'
import { AppWithPersistentStore } from './AppWithPersistentStore'

const APP_NAME = 'Peloran'

installIntl()
splash.hold()
if (settings.IS_E2E) LogBox.ignoreAllLogs()

AppRegistry.registerComponent(APP_NAME, () => AppWithPersistentStore)
registerRoot(AppWithPersistentStore)
