/*
 * Surrounds catalogue content with the app's store, providers and navigation, so that components
 * relying on them can be shown outside the app's own screens.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { PropsWithChildren } from 'react'
import { AppProviders } from '#/app/AppProviders'
import { WithPersistentStore } from '#/app/store/WithPersistentStore'
import { platform, platformVersion, version } from '#/services/application/identity'
import { navigationRef } from '#/services/routing/navigationRef'

/**
 * Made once for the module: a navigator created during render would be a new component type each
 * time and would remount its screen.
 */
const { Navigator, Screen } = createNativeStackNavigator()

/** Makes a section a screen inside the app's real providers, talking to the sandbox. Use with `fillsScreen`. */
export function AppFrame({ children }: PropsWithChildren) {
  // Sharing `navigationRef` means that code navigating through it acts on this one-screen
  // navigator.
  return (
    <WithPersistentStore application={platform} applicationVersion={platformVersion} version={version}>
      <AppProviders>
        <NavigationContainer ref={navigationRef}>
          <Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
            <Screen name="Catalogue">{() => children}</Screen>
          </Navigator>
        </NavigationContainer>
      </AppProviders>
    </WithPersistentStore>
  )
}
