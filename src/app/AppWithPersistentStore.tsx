/*
 * Puts the device frame outermost, then the store, then the other providers, so that AppProviders
 * and App mount only once the saved state is back and can read it.
 */
import { DeviceFrame } from '#/platform/device-frame'
import { platform, platformVersion, version } from '#/services/application/identity'
import { App } from './App'
import { AppProviders } from './AppProviders'
import { WithPersistentStore } from './store/WithPersistentStore'

export function AppWithPersistentStore() {
  return (
    <DeviceFrame>
      <WithPersistentStore application={platform} applicationVersion={platformVersion} version={version}>
        <AppProviders>
          <App />
        </AppProviders>
      </WithPersistentStore>
    </DeviceFrame>
  )
}
